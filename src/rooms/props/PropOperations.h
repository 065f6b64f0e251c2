// Lets the clips of treatment props call their operations by name.
#pragma once

void KnowPropOperations();
