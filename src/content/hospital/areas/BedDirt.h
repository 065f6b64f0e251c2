// Makes an emergency bed dirty: crumpled sheets after a cure, a sheet with a ghost on it after a death.
#pragma once

class BedCleaning;

// Adds all that can lie on it and beside it, and the bubbles that call for somebody to clean it.
void AddDirt(BedCleaning& bed);
