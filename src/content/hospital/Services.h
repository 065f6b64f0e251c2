// What stands behind every hospital: save layer, wallet, progress, HUD.
#pragma once

void AddServices();
