// What a player can press, and whether a finger can.
#pragma once
#include <string>
#include <vector>

class Button;

// Those that can be pressed now: of a panel that lies over all else, only its own, and what lies over it.
std::vector<Button*> ButtonsInFront();
// Why a finger can't press it; empty if it can. Lists scroll to it.
std::string FingerProblem(Button& button);
