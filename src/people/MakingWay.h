// Nobody plans their way around other people, so in the picture those who would walk through each other step
// aside, each to their own side, and those who stand in one place stand beside each other. The game itself
// doesn't know: nobody is ever held up.
#pragma once
#include <cstdint>
#include <vector>

#include "engine/Math.h"

class MakingWay {
public:
    enum class Manner : uint8_t {
        Yields,
        Works,  // shares its place only with somebody who keeps theirs, and stays beside the work
        Keeps,  // a player steers them, or their hands are full
    };
    struct Walker {
        Vector3 place, heading;
        float speed;  // metres a second
        Manner manner;
    };
    // Once for each picture: how far beside their place they are drawn.
    Vector3 Read(const Walker& me, float seconds);
    Vector3 Aside() const { return aside; }

private:
    struct Seen {
        const MakingWay* who;
        Walker walker;
    };
    static void BeginPicture();
    Vector3 AwayFrom(const Walker& me, const Seen& other) const;
    static Vector3 BesideWork(const Walker& me, const Walker& them);

    static std::vector<Seen> now, before;  // this picture's people and the last one's
    static double pictureAt;
    Vector3 aside{0};
};
