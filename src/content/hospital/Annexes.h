// What may be built onto hall and corridors. A hospital's plan chooses.
#pragma once

class HospitalBuilder;
class SceneObject;
enum class Wing;

// Four rooms behind a small hall, where the main corridor ends.
void AddNorthRooms(HospitalBuilder& builder);

// Beside the hall, as long as nothing else is there. Flowers close the doors to them.
void AddWestCarPark(HospitalBuilder& builder);
void AddEastCarPark(HospitalBuilder& builder);
void AddWestGarden(HospitalBuilder& builder);
void AddEastGarden(HospitalBuilder& builder);
// What filled the west or east block until now makes room as soon as `area` is shown.
void TakeOverBlock(HospitalBuilder& builder, Wing side, SceneObject& area);
