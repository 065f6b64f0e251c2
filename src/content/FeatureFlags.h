// The features that could be switched from afar. They live through the whole run.
#pragma once

// Put those who wait for the flags into the scene first.
void AddFeatureFlags();
