// The parts of cabin machines that move, or whose shape changes while somebody is examined.
#pragma once
#include "content/furniture/Shapes.h"

// A curtain on a rail, 1.5 wide; `open`: gathered on its west side.
Model ExamCurtain(const Scheme& scheme, bool open);
Model FilmRail(const Scheme& scheme);  // three films hang from it
inline constexpr Vector3 kFilmPlaces[] = {{-0.42f, 1.12f, 0}, {0, 1.12f, 0}, {0.42f, 1.12f, 0}};
Model HangingFilm();

Model CentrifugeRotor(const Scheme& scheme);
inline constexpr Vector3 kRotorPlace{-0.42f, 1.2f, 0.02f};  // on its machine

Model BloodPole(const Scheme& scheme);  // with a bag at its top, whose tube is of the material "tube"
inline constexpr Vector3 kBagPlace{0, 1.42f, -0.06f};
Model BagFilling(Color color, float share);  // hangs in a bag
Model EmptyBag();
Model ColdStore(const Scheme& scheme);
Model ColdStoreDoor(const Scheme& scheme);  // its hinge in the west
inline constexpr Vector3 kColdStoreHinge{-0.3f, 0.5f, -0.32f};

Model ScannerBed(const Scheme& scheme);
Model ScannerLights(const Scheme& scheme);  // around the opening of the scanner
Model SurgeryLights(const Scheme& scheme);  // a crown that turns above the table

Model MindHood(const Scheme& scheme);  // reaches to +z from its hinge

Model CapsuleLid();  // over a bed along z, its hinge in the west; the panes are of the material "glass"

Model Incubator(const Scheme& scheme);
Model IncubatorLid(const Scheme& scheme);  // reaches to +z from its hinge
inline constexpr Vector3 kIncubatorHinge{0, 0.82f, 0.32f}, kBabyPlace{0, 0.78f, 0};
Model RobotRail(const Scheme& scheme);
Model RobotArm(const Scheme& scheme);
Model RobotForearm(const Scheme& scheme);  // reaches to -z
Model HeartCurve(const Scheme& scheme);    // starts at its west end
