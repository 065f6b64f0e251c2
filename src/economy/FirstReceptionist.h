// Welcomes the receptionists of the medical and the beauty hospital.
#pragma once
#include "mechanics/staff/ReceptionistWelcome.h"

class FirstReceptionist final : public ReceptionistWelcome {};
