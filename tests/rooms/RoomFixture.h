// A hospital with one treatment room, a player and patients that come one by one.
#pragma once
#include "../engine/Stage.h"
#include "content/hospital/people/PatientTemplate.h"
#include "content/patients/PatientRecords.h"
#include "engine/Physics.h"
#include "floor/Patient.h"
#include "floor/PlayerMovement.h"
#include "guidance/Lessons.h"
#include "mechanics/progress/RunningHospital.h"
#include "rooms/Room.h"
#include "rooms/RoomKind.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "services/Pool.h"

struct RoomFixture : Stage {
    RoomFixture() {
        KnowLessons();
        SceneObject& services = Put("Pool");
        services.Hide();
        Pool& pool = services.Add<Pool>();
        pool.AddKind(MakePatient(), 0, MakePatient);
        pool.AddKind(MakeDestinationFlag());
        services.Show();

        player = Put("Player");
        player->SetLayer(Layer::Work);
        player->SetPosition(kAway);
        player->Add<PlayerMovement>().SetOn(false);  // walks nowhere by itself
        Collider::AddSphere(*player, 0.3f).isBody = true;
    }
    ~RoomFixture() { Hospital().SetIndex(0); }

    Room& AddRoom(int kind, int places = 1) {
        bool isBeauty =
            (kind >= Room::BreastRoom && kind <= Room::HairRemovalRoom) || kind > Room::IntensiveCare;
        Hospital().SetIndex(isBeauty ? 1 : 0);
        SceneObject& object = Put("Room " + std::to_string(kind));
        object.Hide();
        Room& room = object.Add<Room>();
        room.roomType = Room::RoomType(kind);
        for (int level = 0; level < 7; level++)
            room.roomLevels[size_t(kind)].push_back(MakeSet(room, kind, places));
        // The first kind is what the player once made of it.
        Store().SetInt(std::to_string(Hospital().Index()) + "RoomType" + std::to_string(kind), kind);
        object.Show();
        Wait(0.5);
        return room;
    }

    Patient& SendPatient(Room& room) {
        Patient* patient = Pool::Instance()->Get<Patient>("Patient");
        patient->patientTypes = PatientRecords(Hospital().Index());
        patient->Object().SetPosition({0, 0, -6});
        patient->SetPatientType(room.roomType);
        patient->exitPoint = exit ? exit : (exit = Put("Exit"));
        exit->SetPosition({3, 0, -6});
        room.SendPatientThisRoom(*patient, nullptr);
        return *patient;
    }

    static SurgeryPoint* OpenPoint(const Room& room) {
        for (auto& point : room.currentRoom.surgeryPoints)
            if (point->IsActive() && !point->surgeryCompleted) return point.Get();
        return nullptr;
    }
    static void Clean(Room& room) {
        for (auto& object : room.currentRoom.roomObjects) object->CleanInstant();
    }

    static constexpr Vector3 kAway{20, 0, 20};
    Ref<SceneObject> player, exit;

private:
    static RoomLevel MakeSet(Room& room, int kind, int places) {
        SceneObject& set = Put("Set", &room.Object());
        set.Hide();
        RoomLevel level;
        level.roomLevel = set;
        auto point = [&](const char* name, Vector3 place) {
            SceneObject& object = Put(name, &set);
            object.SetLocalPosition(place);
            return Ref<SceneObject>(object);
        };
        for (int place = 0; place < places; place++) {
            float x = 1.2f * float(place);
            level.customerPoints.push_back(point("Customer", {x, 0, -1.4f}));
            level.sleepPoints.push_back(point("Bed", {x, 0, 0.9f}));
        }
        for (int number = 0; number < std::max(places, RoomKind::Of(kind).stations); number++) {
            Ref<SceneObject> object = point("SurgeryPoint", {3 + 2 * float(number), 0, 0.6f});
            object->Hide();
            SurgeryPoint& surgery = object->Add<SurgeryPoint>();
            surgery.index = number;
            surgery._collider = Collider::AddSphere(*object, 0.5f);
            level.surgeryPoints.push_back(surgery);
        }
        level.roomObjects.push_back(point("Bin", {-2, 0, 2})->Add<RoomObject>());
        return level;
    }
};
