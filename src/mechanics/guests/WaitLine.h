// Customers in order of arrival, and the places where they stand. Who may join and who is served next is the
// owner's business.
#pragma once
#include <algorithm>
#include <vector>

#include "engine/SceneObject.h"

enum class MoveUp { Walk, Slide };

template <class Customer>
class WaitLine {
public:
    std::vector<OwnRef<SceneObject>> waitPoints;  // front first
    std::vector<Ref<Customer>> waiting;

    int Count() const { return int(waiting.size()); }
    int PlaceOf(const Customer& customer) const {  // -1: not in this line
        auto found = std::find(waiting.begin(), waiting.end(), &customer);
        return found == waiting.end() ? -1 : int(found - waiting.begin());
    }
    // When all places are taken, newcomers stand with the last one.
    Ref<SceneObject> PointOf(int place) const {
        return waitPoints.empty() ? nullptr : waitPoints[std::min(size_t(place), waitPoints.size() - 1)];
    }

    int Join(Customer& customer) {  // the place number
        waiting.push_back(customer);
        return Count() - 1;
    }
    void Leave(const Customer* customer) { std::erase(waiting, customer); }

    // Everybody goes to the place of their number.
    void CloseUp(MoveUp how) {
        std::erase(waiting, nullptr);
        for (int place = 0; place < Count(); place++) {
            Customer& customer = *waiting[size_t(place)];
            Ref<SceneObject> point = PointOf(place);
            if (!point) return;
            if (how == MoveUp::Slide)
                customer.SlideTo(*point);
            else
                customer.WalkTo(*point, -1);
        }
    }
};
