// The kinds of treatment rooms, and how each differs for the patients who need it.
#pragma once
#include <array>

#include "engine/Math.h"
#include "engine/Routine.h"
#include "mechanics/rooms/RoomBase.h"
#include "services/CurrentHospital.h"

class Bedside;
class Treatment;

// When patients move along with the machine they are treated with.
enum class Response : uint8_t { AtOnce, Late, None };

// One row a kind. Times are in seconds; those "without doctor" don't count where a clinic doctor does the
// work.
struct RoomKind {
    const char* name;
    Care care = Care::Station;
    int stations = 1;  // surgery points that work on the same patient

    // ---- The room
    int hospital = kBeautyHospital;  // that has such rooms
    bool isChoice = false;           // the player may turn it into another one of these
    bool isInfectious = false;       // behind an air lock instead of doors; patients come under a lid
    bool hasDoorInSouth = false;
    bool hasScreen = false;          // around the operation, and a cart of tools
    bool hasLongMat = false;         // the therapist rolls patients along it
    bool hasStork = false;           // brings the baby
    bool isCleanedFromLeft = false;  // where the builders' dust trail comes in
    bool hasSlidingWall = false;     // it depends on the rooms beside it

    // ---- Who may come
    bool isShowPiece = false;  // rich patients are sent here
    int showLevel = 0;         // from this level on
    bool suitsVips = true;
    bool allowsWishes = true;  // for something else before the treatment

    // ---- Patients on their way
    bool isLedByArm = false;     // very old: somebody brings them
    bool signsPaper = true;      // at the desk
    bool isAccompanied = false;  // takes two places in the line
    bool goesRound = false;      // past the first check point
    bool hopsOnOneLeg = false;
    bool getsGown = true;
    bool mayDyeHair = true;
    int poseInBestRoom = 0;  // 0: the usual one

    // ---- At the bed
    void (Bedside::*placeSteps)() = nullptr;  // where they get on; none: as furnished
    bool turnsOnArrival = true;
    bool parksWheelChair = false;             // it stays in the room until they leave
    bool hasLeftAndRight = false;             // lies the other way round in a mirrored room
    Routine (Bedside::*lieDown)() = nullptr;  // none: a hop onto the bed
    bool onFront = false;                     // what is treated is behind them
    bool turnsToDoctor = true;                // with the chair of a clinic doctor
    bool showsBack = false;                   // to that doctor
    Routine (Bedside::*wakeUp)() = nullptr;   // none: at once
    float restWithoutDoctor = 0.8f;           // awake, but still on the bed
    float rest = 0;
    float sitWithoutDoctor = 0.8f;  // the room is dirty already
    float sit = 0;
    bool isDirtyLast = false;     // only when they have gone
    bool losesPose = false;       // lies like anybody else the next time
    bool staysSeated = false;     // in thought, until they leave
    Vector3 hopOff{0};            // lands beside the walk point
    float hopAside = 0;           // the same, away from the door
    float hopHeight = 0.5f;       // metres
    bool facesPlayer = false;     // when they have landed
    bool whirlsForJoy = false;    // and has their own clothes on again
    float goodbye = 0;            // on their feet again, before they leave
    const char* joy = "";         // what they do meanwhile: a trigger of their animator
    bool isMovedToTears = false;  // by the baby
    bool admiresResult = false;   // in a mirror, as soon as they sit

    // ---- Under treatment
    const char* firstTime = "otherSurgeryTutorial";  // remembers that the player has seen where to go
    const char* lesson = "";                         // the first treatment of all explains the doctor
    float untilReady = 2;                            // before the doctor may begin
    bool sweats = false;
    const char* begin = "";  // a trigger for the patient whenever somebody starts to work
    bool movesAtBothStations = false;
    std::array<Response, 3> responses{};            // by number of the surgery point
    bool talks = false;                             // to the doctor, and gets medicine
    bool hasHandMachine = false;                    // the second station's, which lets go for the first
    Vector3 machineParticle{0.02f, 0.02f, 0.015f};  // size
    float machineLead = 0;                          // a big machine starts before the body changes
    Routine (Treatment::*act)() = nullptr;          // while the doctor works
    Routine (Treatment::*finish)() = nullptr;
    float untilHeart = 0;  // the air has to clear first
    void (Treatment::*aftercare)() = nullptr;

    static const RoomKind& Of(int kind);  // of a room or a patient
};
