// The map between the hospitals. After a finished hospital it leads on to the next one; a player who opened
// it chooses among all that are known.
#pragma once

void BuildMapScene();
