// The departments of the hospitals for people, in the order in which they open.
#pragma once
#include <span>

struct DepartmentRecord {
    int room;  // its kind
    const char* name;
    int prize;  // tokens, once everything in it is bought
};

std::span<const DepartmentRecord> DepartmentsOf(int hospital);
