// The game's partners on the phone: adverts, tips, the question whether to leave. They outlive every scene.
#pragma once

// Makes them with the first call; later ones change nothing.
void AddPhoneSide();
// Asks the phone what notches take from the screen. To be called whenever the screen has turned.
void KeepClearOfNotches();
