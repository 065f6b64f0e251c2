// Builds the parts that treatment rooms of people and of pets share in the scene.
#pragma once
#include "content/furniture/RoomSets.h"
#include "mechanics/rooms/RoomBase.h"

class Collider;
class ModelView;

struct RoomPlan {
    int number = 1;
    int kind = 10;
    DoorSide door = DoorSide::East;
    float northHeight = kLowWall;
};

// There is none before its blend shape rises.
ModelView& AddDirt(SceneObject& thing, Model dirt);
// Around the next bed of that level. The model is the closed curtain, and its blend shape the open one.
void DrawDuringTreatment(SceneObject& curtain, RoomLevelBase& level);

// Places are those of a room whose door is in the east; `At` mirrors them.
class RoomFurnisher {
protected:
    RoomFurnisher(RoomBase& room, const RoomPlan& plan);

    Vector3 At(Vector3 place) const { return InRoom(place, room.rightRoom); }
    SceneObject& AddPoint(SceneObject& parent, const char* name, Vector3 place, float yaw = 0) const;
    Vector3 SignPlace() const;  // beside the door, to be seen from the corridor
    Vector3 DoorPlace() const;

    void AddPlaces(Vector3 arrival, Vector3 bed);
    void AddSigns(Vector3 wetFloor);  // call for somebody
    void AddMoney(Vector3 place);
    // A lamp that rolls from the wall to the table for the time of an operation.
    void AddSurgeryTool(SceneObject& parent, const Scheme& scheme);

    // ---- A set of furniture, hidden until its level comes
    struct Furniture {
        SceneObject &everything, &pieces;
    };
    Furniture AddSet(std::string name, const Scheme& scheme, Model sign, bool isPremium, RoomLevelBase& set);
    // Nobody walks through what stands in the way.
    static SceneObject& AddThing(SceneObject& parent, const RoomPiece& piece, Model model);
    // Gives a thing its dirt, its bubble and a place for nurses. Returns its zone.
    static Collider& LetGetDirty(RoomObjectBase& thing, RoomPiece& piece);

    SceneObject& object;
    RoomBase& room;
    const RoomPlan& plan;
};
