// The smaller helper that joins the machine when a room rises: footprint at most 0.7 x 0.7.
#pragma once
#include "content/furniture/Beds.h"

Model Drip(const Scheme& scheme);
Model InstrumentTrolley(const Scheme& scheme);
Model ExamLamp(const Scheme& scheme);
Model GymBalls(const Scheme& scheme);
Model TeddyBear(const Scheme& scheme);
Model Bookcase(const Scheme& scheme);
Model HazardBarrel(const Scheme& scheme);
Model Candles(const Scheme& scheme);
Model MirrorStand(const Scheme& scheme);
Model WaxHeater(const Scheme& scheme);
Model SteamGlobe(const Scheme& scheme);
Model PalmAndParasol(const Scheme& scheme);
