#include "mechanics/screen/CameraHold.h"

#include "mechanics/screen/CameraDirector.h"

CameraHold::CameraHold(CameraDirector& director) : director(director) {
    director.holds++;
    director.SetCameraBusy(true);
}

// The camera may have gone with the scene.
CameraHold::~CameraHold() {
    if (director && --director->holds == 0) director->SetCameraBusy(false);
}
