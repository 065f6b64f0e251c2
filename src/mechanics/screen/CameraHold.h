// Keeps camera trips from beginning until it goes, whoever else holds or frees the camera meanwhile.
#pragma once
#include "engine/Ref.h"

class CameraDirector;

class CameraHold {
public:
    explicit CameraHold(CameraDirector& director);
    ~CameraHold();
    CameraHold(const CameraHold&) = delete;

private:
    Ref<CameraDirector> director;
};
