// Which pose the parameters of a person's animator lead to.
#pragma once
#include <string>

// The name of the table, for `Animator::SetController`. Its clips are named like the poses.
const std::string& PersonController();
// The same for the player, who also gets bored.
const std::string& PlayerController();
// Whoever pushes a stretcher lets go of it only to sign.
const std::string& PusherController();
