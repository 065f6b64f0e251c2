#include "vet/economy/CameraManagerVet.h"

void CameraManagerVet::OnCreated() {
    BecomeInstance();
    CameraDirector::OnCreated();
}
