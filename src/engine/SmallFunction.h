// A function that keeps its captures inside itself: scheduling one makes no heap call.
#pragma once
#include <cstddef>
#include <new>
#include <type_traits>
#include <utility>

template <class Signature, size_t kRoom = 48>
class SmallFunction;

template <class Result, class... Args, size_t kRoom>
class SmallFunction<Result(Args...), kRoom> {
public:
    SmallFunction() = default;
    SmallFunction(std::nullptr_t) {}

    template <class F>
        requires(!std::is_same_v<std::remove_cvref_t<F>, SmallFunction> &&
                 std::is_invocable_r_v<Result, std::remove_cvref_t<F>&, Args...>)
    SmallFunction(F&& function) {
        using Held = std::remove_cvref_t<F>;
        static_assert(sizeof(Held) <= kRoom, "captures too much: keep the values in a component");
        static_assert(alignof(Held) <= alignof(std::max_align_t));
        new (room) Held(std::forward<F>(function));
        call = [](void* held, Args... args) -> Result { return (*static_cast<Held*>(held))(args...); };
        if constexpr (!std::is_trivially_copyable_v<Held>) {
            manage = [](void* to, void* from) {
                if (to)
                    new (to) Held(*static_cast<const Held*>(from));
                else
                    static_cast<Held*>(from)->~Held();
            };
        }
    }

    SmallFunction(const SmallFunction& other) { Take(other); }
    SmallFunction& operator=(const SmallFunction& other) {
        if (this != &other) Reset(), Take(other);
        return *this;
    }
    ~SmallFunction() { Reset(); }

    explicit operator bool() const { return call != nullptr; }
    Result operator()(Args... args) const { return call(const_cast<std::byte*>(room), args...); }

private:
    void Take(const SmallFunction& other) {
        call = other.call, manage = other.manage;
        if (manage)
            manage(room, const_cast<std::byte*>(other.room));
        else if (call)
            __builtin_memcpy(room, other.room, kRoom);
    }
    void Reset() {
        if (manage) manage(nullptr, room);
        call = nullptr, manage = nullptr;
    }

    alignas(std::max_align_t) std::byte room[kRoom];
    Result (*call)(void*, Args...) = nullptr;
    void (*manage)(void* to, void* from) = nullptr;  // copies, or with no `to` destroys
};
