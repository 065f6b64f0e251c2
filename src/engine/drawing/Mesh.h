// The few meshes that everything is drawn with. A vertex stores the corner of an inner box and a normal;
// the shader pushes it out by the part's own size and rounding.
#pragma once
#include <cstdint>
#include <vector>

#include "engine/Math.h"

struct Mesh {
    struct Vertex {
        int16_t corner[4];
        int16_t normal[4];
    };
    std::vector<Vertex> vertices;
    std::vector<uint16_t> indices;

    // `steps` bends each half edge; 0 leaves it sharp.
    static Mesh RoundedBox(int steps);
    static Mesh RoundedCylinder(int sides, int steps);

private:
    uint16_t Put(Vector3 corner, Vector3 normal);
    void Triangle(int a, int b, int c);
};
