// Nobody plans their way around other people, so in the picture those who would walk through each other step
// aside, each to their own side, and those who stand in one place stand beside each other. The game itself
// doesn't know: nobody is ever held up.
#pragma once
#include <vector>

#include "engine/Math.h"

class MakingWay {
public:
    struct Walker {
        Vector3 place, heading;
        float speed;  // metres a second
        bool yields;  // others must keep their place: they work, or a player steers them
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

    static std::vector<Seen> now, before;  // this picture's people and the last one's
    static double pictureAt;
    Vector3 aside{0};
};
