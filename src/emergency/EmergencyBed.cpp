#include "emergency/EmergencyBed.h"

void EmergencyBed::Cleaned(bool byHelper) {}
