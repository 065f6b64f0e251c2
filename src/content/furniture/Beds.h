// Beds and chairs for patients. Each stands around its own centre with the head to the north; a lying
// patient's back is 0.6 above the floor.
#pragma once
#include "content/furniture/Shapes.h"

using Furniture = Model (*)(const Scheme& scheme);

Model IntensiveBed(const Scheme& scheme);      // rails and a control panel
Model ExamCouch(const Scheme& scheme);         // paper sheet, drawers below
Model MaternityBed(const Scheme& scheme);      // wide, with a canopy heart and two pillows
Model OperatingTable(const Scheme& scheme);    // one column, green cloth
Model IsolationBed(const Scheme& scheme);      // below hoops for a tent
Model IsolationTent(bool open);                // clear; closed while somebody is treated
Model MassageTable(const Scheme& scheme);      // towel, face ring, folded legs
Model TherapyMat(const Scheme& scheme);        // low plinth with roll
Model DentalChair(const Scheme& scheme);       // upright, with lamp arm and basin
Model LyingDentalChair(const Scheme& scheme);  // the same parts, for somebody who lies in it
Model BeautyRecliner(const Scheme& scheme);
Model RingLightChair(const Scheme& scheme);  // every wrinkle shows
Model LipsSofa(const Scheme& scheme);
Model PeachCouch(const Scheme& scheme);  // flat, for those who lie on their front
Model MilkBath(const Scheme& scheme);
Model TwinCouch(const Scheme& scheme);   // half rose, half blue
Model WaxLounger(const Scheme& scheme);  // stripes and a roll of paper
Model SalonChair(const Scheme& scheme);
Model TalkingCouch(const Scheme& scheme);
Model TanningBed(const Scheme& scheme);  // glowing tubes and an open lid

// Glides over the therapy mat. Its grips are on both sides, this far from its middle.
Model TherapyBoard(const Scheme& scheme);
inline constexpr Vector3 kTherapyGrip{0.46f, 0.78f, -0.2f};
