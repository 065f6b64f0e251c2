#include "vet/floor/staff/FirstHelperVet.h"

#include "mechanics/NPCBase.h"

void FirstHelperVet::Celebrate() { helper->PopParticle(false); }
