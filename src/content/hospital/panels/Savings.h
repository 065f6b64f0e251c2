// The piggy bank and the currency converter.
#pragma once

class HospitalBuilder;

void AddSavings(HospitalBuilder& builder);
