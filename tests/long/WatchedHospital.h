// A hospital of the real game that the bot plays, and an inspector who goes round it.
#pragma once
#include <doctest/doctest.h>

#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/SceneObject.h"

class Button;
class PatientBase;

// Opens the scene for a new player. Everything is in memory and gone with this.
class WatchedHospital {
public:
    WatchedHospital(const char* scene, int seed);
    ~WatchedHospital();

    void Play(double seconds);     // and looks round once a second
    std::string Findings() const;  // each kind once; empty when all went well
    std::string Taken() const;     // what the pool has lent, but for money

private:
    struct Stand {
        Vector3 place{0};
        double since = 0;  // game time
    };
    // By what one knows a person again, whatever illness they have and whatever is done to them.
    struct Face {
        Color skin, hairColor;
        bool operator==(const Face&) const = default;
    };
    struct Visitor {
        uint32_t visit = 0;  // how often this body had left before
        std::optional<Face> came;
        Face left;
    };
    void LookRound();
    void CheckPatients();
    void CheckFaces(const std::vector<PatientBase*>& patients);
    void CheckStaff();
    void CheckRooms();
    void CheckMoney();
    void CheckButtons();
    void CheckEnds();
    void CheckLog();
    // For how long the object has been in this place; from now on, when it wasn't watched before.
    double SecondsInPlace(const SceneObject& object);
    void Report(std::string finding);

    std::map<const SceneObject*, Stand> stands;
    std::map<const SceneObject*, double> closedSince;
    std::map<const PatientBase*, Visitor> visitors;
    std::map<const Button*, int> hindered;  // looks in a row
    std::map<std::string, double> onSince;  // game time
    bool hasSeenFaces = false;
    std::map<std::string, int> findings;
};
