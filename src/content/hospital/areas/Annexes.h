// Parts that may be built onto hall and corridors. A hospital's plan chooses.
#pragma once

class HospitalBuilder;
class SceneObject;
enum class Wing;

// Four rooms behind a small hall, where the main corridor ends.
void AddNorthRooms(HospitalBuilder& builder);

// Beside the hall, as long as nothing else is there. Flowers close the doors to them.
void AddEastCarPark(HospitalBuilder& builder);
void AddWestGarden(HospitalBuilder& builder);
void AddEastGarden(HospitalBuilder& builder);
// Hides the car park or garden of that side while `area` is shown there.
void TakeOverBlock(HospitalBuilder& builder, Wing side, SceneObject& area);
