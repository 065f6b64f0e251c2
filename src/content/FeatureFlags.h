// The features that could be switched from afar. They live through the whole run.
#pragma once

// Whoever waits for the flags has to be in the scene before.
void AddFeatureFlags();
