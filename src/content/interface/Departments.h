// The departments of the hospitals for people, in the order in which they open.
#pragma once
#include <span>

struct DepartmentRecord {
    int room;  // its kind
    const char* name;
    const char* icon;  // on the pad that opens it
    int prize;         // tokens, once everything in it is bought
};

std::span<const DepartmentRecord> DepartmentsOf(int hospital);
