// The reception: desk, waiting line and the pile of money.
#pragma once

// `signs`: patients sign a paper at the desk.
void AddReception(bool signs);
