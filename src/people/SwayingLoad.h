// A pile on somebody's hands follows them a little late, and each new thing on it makes their knees give.
#pragma once
#include "people/Figure.h"

class SwayingLoad final : public Component {
public:
    explicit SwayingLoad(Figure& bearer) : bearer(bearer) { bearer.loadComesAlong = true; }

    void OnAfterFrame() override;

private:
    OwnRef<Figure> bearer;
    int count = 0;
};
