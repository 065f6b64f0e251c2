// Signs that say at a glance what a room or a cabin does. Each is about 0.8 wide, stands upright around its
// centre and looks to the south.
#pragma once
#include "content/furniture/Shapes.h"

using Emblem = Model (*)(const Scheme& scheme);

Model HeartEmblem(const Scheme& scheme);
Model PulseEmblem(const Scheme& scheme);
Model ToothEmblem(const Scheme& scheme);
Model LipsEmblem(const Scheme& scheme);
Model PeachEmblem(const Scheme& scheme);
Model HourglassEmblem(const Scheme& scheme);
Model GermEmblem(const Scheme& scheme);
Model BabyEmblem(const Scheme& scheme);
Model MindEmblem(const Scheme& scheme);
Model SunEmblem(const Scheme& scheme);
Model HairEmblem(const Scheme& scheme);
Model SyringeEmblem(const Scheme& scheme);
Model DropEmblem(const Scheme& scheme);
Model BustEmblem(const Scheme& scheme);
Model GendersEmblem(const Scheme& scheme);
Model DumbbellEmblem(const Scheme& scheme);
Model ScalpelEmblem(const Scheme& scheme);
Model LotusEmblem(const Scheme& scheme);
Model FaceEmblem(const Scheme& scheme);
Model RazorEmblem(const Scheme& scheme);
Model XRayEmblem(const Scheme& scheme);
Model ScannerEmblem(const Scheme& scheme);
