#include "content/hospital/areas/MedicalHall.h"

#include "content/furniture/Emblems.h"
#include "content/furniture/Hall.h"
#include "content/furniture/Tools.h"
#include "content/hospital/HospitalBuilder.h"

using namespace FloorPlan;

namespace {
// For children who wait, where nobody walks.
void AddPlayCorner(SceneObject& hall, Vector3 place) {
    constexpr Scheme kScheme{kCoral, kHallFloor};
    HospitalBuilder::AddModel(hall, "Rug", Rug({3.4f, 1.8f}, kScheme), place - Vector3(0, 0.03f, 0));
    HospitalBuilder::AddSolid(hall, "Aquarium", Aquarium({kBlue, kHallFloor}),
                              place + Vector3(-0.8f, 0, -0.8f));
    HospitalBuilder::AddSolid(hall, "Balls", GymBalls(kScheme), place + Vector3(1, 0, -0.2f));
    HospitalBuilder::AddSolid(hall, "Teddy", TeddyBear(kScheme), place + Vector3(0.3f, 0, 0), 20);
}

void AddFloorInlays(SceneObject& hall, const Scheme& scheme) {
    HospitalBuilder::AddModel(hall, "Diamonds",
                              FloorDiamonds(17, 3, kTile * 2, Mix(scheme.accent, kWhite, 0.4f)), kMedallion);
    HospitalBuilder::AddModel(hall, "Medallion", FloorMedallion(2.1f, scheme, HeartEmblem({kCoral, kWhite})),
                              kMedallion);
    HospitalBuilder::AddModel(hall, "Carpet", QueueCarpet(8.6f, scheme), {10, 0, -12.95f});
}

// Each on a rug of its own colour, unless there is no room for one.
void AddSeats(SceneObject& hall) {
    constexpr struct {
        Vector3 place;
        int seats;
        Color color;
        float rug;
    } kRows[] = {{{18.2f, 0, -17.3f}, 4, kBlue, 0},
                 {{15, 0, -17.3f}, 4, kBlue, 0},
                 {{-16, 0, -17.3f}, 4, kYellow, 3.4f},
                 {{-6.5f, 0, -17.3f}, 3, kMint, 2.8f},
                 {{-11.4f, 0, -17.3f}, 3, kCoral, 0}};
    for (const auto& row : kRows) {
        Scheme scheme{row.color, kHallFloor};
        HospitalBuilder::AddSolid(hall, "Seats", WaitingSeats(row.seats, scheme), row.place, 180);
        if (row.rug > 0)
            HospitalBuilder::AddModel(hall, "Rug", Rug({row.rug, 1.5f}, scheme),
                                      {row.place.x, -0.03f, -16.6f});
    }
    HospitalBuilder::AddModel(hall, "Rug", Rug({6, 1.5f}, {kBlue, kHallFloor}), {16.6f, -0.03f, -16.6f});
}
}  // namespace

void AddMedicalHall(HospitalBuilder& builder) {
    const Scheme& scheme = builder.plan.scheme;
    SceneObject& hall = SceneObject::Make("Hall", &builder.Building());
    AddFloorInlays(hall, scheme);
    HospitalBuilder::AddModel(hall, "Entrance", EntrancePortal(kEntranceWidth, scheme.accent), kFrontDoor);
    AddSeats(hall);
    AddPlayCorner(hall, {11.4f, 0, -16.7f});
    HospitalBuilder::AddSolid(hall, "Drinks", VendingMachine({kCoral, kHallFloor}), {-15.2f, 0, -9.8f});
    HospitalBuilder::AddSolid(hall, "Water", WaterCooler(scheme), {14.4f, 0, -9.7f});
    HospitalBuilder::AddSolid(hall, "Notices", NoticeBoard(scheme), {-11.2f, 0, -9.6f});
    for (Vector3 place : {Vector3{-3.4f, 0, -9.6f},
                          {-2.5f, 0, -17.3f},
                          {2.5f, 0, -17.3f},
                          {20.9f, 0, -17.2f},
                          {-21.2f, 0, -17.2f},
                          {10.2f, 0, -9.6f},
                          {-37.2f, 0, -9.8f},
                          {-23.5f, 0, -17.2f},
                          {37.2f, 0, -9.8f},
                          {23.5f, 0, -17.2f}})
        HospitalBuilder::AddSolid(hall, "Plant", Plant(1.1f), place);
}
