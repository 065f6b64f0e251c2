// A hospital that has just been opened stands behind a picture for so long, while its first seconds pass.
#pragma once

inline constexpr double kLoadingSeconds = 6;
