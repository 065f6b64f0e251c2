// The big device of each room: it names the treatment from across the hall. Footprint at most 1.1 x 0.9,
// front to the south; it shakes while it works.
#pragma once
#include "content/furniture/Beds.h"

// The material of the parts that do the work: a room moves them apart from the rest.
inline constexpr const char* kMovingPart = "moving part";

Model VitalsMonitor(const Scheme& scheme);   // primary care: scales and heart monitor
Model Treadmill(const Scheme& scheme);       // physical therapy
Model BabyCrib(const Scheme& scheme);        // maternity
Model ThoughtMachine(const Scheme& scheme);  // psychiatry: aquarium with a humming cloud
Model AirPurifier(const Scheme& scheme);     // pandemic
Model SurgeryTower(const Scheme& scheme);    // thematic surgery: lights and anaesthesia
Model Ventilator(const Scheme& scheme);      // intensive care
Model StoneOven(const Scheme& scheme);       // massage: hot stones and steam
Model LipPump(const Scheme& scheme);
Model DentalTower(const Scheme& scheme);
Model SkinScope(const Scheme& scheme);  // dermatology
Model BotoxDispenser(const Scheme& scheme);
Model ImplantDisplay(const Scheme& scheme);     // breast
Model HoodDryer(const Scheme& scheme);          // hair implant
Model PeachPress(const Scheme& scheme);         // big butt
Model RejuvenationClock(const Scheme& scheme);  // anti-ageing
Model TwinCapsule(const Scheme& scheme);        // gender transform
Model BronzeShower(const Scheme& scheme);       // tanning
Model HairLaser(const Scheme& scheme);          // hair removal
