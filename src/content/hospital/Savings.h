// What the player does with money and gems beside the floor's business: saving up, and changing money.
#pragma once

class HospitalBuilder;

void AddSavings(HospitalBuilder& builder);
