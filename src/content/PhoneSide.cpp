#include "content/PhoneSide.h"

#include "porting/GameCtrl.h"

void AddPhoneSide() { Kx::GameCtrl::Instance(); }
