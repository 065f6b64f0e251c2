// Ways around walls and furniture, for everybody who walks by themselves.
//
// Every shown solid collider blocks the floor, and frees it when it is hidden or moved: doors, bought things.
// Walkers never block each other.
#pragma once
#include <array>
#include <optional>
#include <vector>

#include "engine/FloorGrid.h"
#include "engine/Math.h"

class NavAgent;

// A way as corners after the start; the last one is the end.
struct Way {
    std::vector<Vector2> corners;
    bool isComplete = true;  // false: it only leads to the nearest point that can be reached
};

class Navigation {
public:
    static Navigation& Get();

    void FindWay(Vector3 from, Vector3 to, Way& way);
    std::optional<Vector3> NearestFloor(Vector3 point, float radius);

    // ---- For the engine
    void MoveAgents();  // once a frame
    void Block(const UprightShape& wall);
    void Unblock(const UprightShape& wall);
    void Forget();

private:
    friend class NavAgent;
    // Patients walk the same ways all day: from the desk to a bed, from a bed to the exit.
    struct KnownWay {
        uint32_t version = 0;
        uint16_t from = 0, to = 0, count = 0;
        std::array<uint16_t, 25> corners;
    };
    static_assert(FloorGrid::kSide * FloorGrid::kSide <= 1 << 16, "squares no longer fit into 16 bits");

    struct End {
        int cell;
        bool isExact, isReached;
    };
    int FindStart(Vector2 from, Vector2 to);
    End FindEnd(Vector2 to, int region);
    void FindCorners(int from, int to);
    void PullTight();
    void NoteChange(const UprightShape& wall);

    FloorGrid grid;
    std::vector<NavAgent*> agents;
    std::vector<KnownWay> knownWays;
    std::vector<int> squares, corners;  // of the way that is being found
    uint32_t version = 1;               // of the floor
    Bounds changed;                     // since the agents moved last
    bool hasChanged = false;
};
