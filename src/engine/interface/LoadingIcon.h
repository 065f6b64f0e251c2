// The icon of a button whose offer may still be on its way: a circle turns in its place meanwhile. Where
// neither of them shows, the words move to the middle.
#pragma once
#include "engine/interface/Kit.h"

Ring& AddLoadingCircle(const Kit::ButtonParts& button);
void CenterWithoutIcon(const Kit::ButtonParts& button);
