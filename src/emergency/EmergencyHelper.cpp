#include "emergency/EmergencyHelper.h"

void EmergencyHelper::CheckForNewJob() {}
