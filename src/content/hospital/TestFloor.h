// A floor for designers: one room and one cabin of every kind, busy all the time. Each visit
// shows the room's next set.
#pragma once

void BuildTestFloor();
