// What is special about each kind of treatment room.
#pragma once
#include "engine/Routine.h"

class Bedside;
class Treatment;

enum class Care : uint8_t {
    Rest,     // heals by lying there
    Surgery,  // an operation, with a curtain
    Birth,
    Station,  // everything else that a doctor does
};

// One row a kind. Times are in seconds; those "without doctor" don't count where a clinic doctor does the
// work.
struct RoomKind {
    const char* name;
    Care care = Care::Station;
    int stations = 1;  // surgery points that work on the same patient

    // ---- At the bed
    Routine (Bedside::*lieDown)() = nullptr;  // none: a hop onto the bed
    bool onFront = false;                     // what is treated is behind them
    Routine (Bedside::*wakeUp)() = nullptr;   // none: at once
    float restWithoutDoctor = 0.8f;           // awake, but still on the bed
    float rest = 0;
    float sitWithoutDoctor = 0.8f;  // the room is dirty already
    float sit = 0;
    float goodbye = 0;     // on their feet again, before they leave
    const char* joy = "";  // what they do meanwhile: a trigger of their animator

    // ---- Under treatment
    float untilReady = 2;                   // before the doctor may begin
    Routine (Treatment::*act)() = nullptr;  // while the doctor works
    Routine (Treatment::*finish)() = nullptr;
    void (Treatment::*aftercare)() = nullptr;

    static const RoomKind& Of(int kind);
};
