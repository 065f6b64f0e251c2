#include "engine/Navigation.h"

Navigation& Navigation::Get() {
    static Navigation navigation;
    return navigation;
}
void Navigation::MoveAgents() {}
void Navigation::Forget() {}
