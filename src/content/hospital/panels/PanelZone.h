// For booths in the hall that open a panel.
#pragma once
#include "engine/SceneObject.h"

class PanelSpot;

// Where one stands, with the ring around it; hidden until the booth is open.
SceneObject& AddPanelZone(PanelSpot& spot, const char* name, Vector3 place, float radius);
void OpenAtLevel(size_t level, SceneObject& booth);
