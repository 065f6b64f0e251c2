// In which order the parts of a scene come to life and have their turn in each frame: the lowest first, and
// those of the same number as they were made. Most classes don't care; the others pick their `kOrder` here.
#pragma once

namespace StartOrder {
enum : int {
    LoadingScreen = -1001,  // before the configuration tells that it is there
    Configuration = -1000,  // all others ask it, or listen for its values
    KitFeatures = -1000,    // they hear all that a new scene tells
    HospitalChoice = -950,
    SavedGame = -900,
    Pool = -800,
    Statistics = -700,
    Hud = -600,
    Wallet = -500,
    Progress = -400,
    CameraTrips = -300,
    Registries = -250,  // of rooms and of jobs
    Player = -200,
    Extensions = -50,  // before the pads on their ground

    Anything = 0,

    RoomParts = 99,  // the room asks for them
    Rooms = 100,     // after registry, desk and staff
    Pads = 100,
    RoomUpgrades = 110,     // after the rooms
    VirtualCameras = 900,   // after all that they follow
    Camera = 1000,          // after the virtual cameras have moved
    BehindTheCamera = 1001  // keeps its place in the picture
};
}  // namespace StartOrder
