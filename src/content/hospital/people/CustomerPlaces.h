// Where the customer stands who comes before their department is open.
#pragma once

class CustomerIndicator;
struct HospitalPlan;

// The areas that they point at are entered by who builds those.
CustomerIndicator& AddCustomerIndicator(const HospitalPlan& plan);
