#include "vet/floor/staff/FirstHelperVet.h"

#include "mechanics/staff/NPCBase.h"

void FirstHelperVet::Celebrate() { helper->PopParticle(false); }
