// The features that live through the whole run, whichever scene comes first.
#pragma once

// Makes them with the first call; later ones change nothing.
void AddKitFeatures();
