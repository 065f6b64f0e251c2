// The clocks of a running game. Game time follows the time scale, real time does not.
#pragma once

class Clock {
public:
    static Clock& Get();
    // Sums of frames miss a round second by less than this. Whoever waits for a moment takes it so much
    // early, so that waits and tweens of the same length end in the same frame.
    static constexpr double kSliver = 1e-9;

    double GameSeconds() const { return gameSeconds; }    // since the start; stands still while paused
    double FrameSeconds() const { return frameSeconds; }  // inside a physics step the step's length
    double RealSeconds() const { return realSeconds; }
    double RealFrameSeconds() const { return realFrameSeconds; }

    double Scale() const { return scale; }  // 0 to 100
    void SetScale(double newScale);
    double PhysicsStepSeconds() const { return physicsStep; }
    void SetPhysicsStepSeconds(double seconds);  // 0 or less is refused: the last one stays

    // For the frame loop: a frame adds at most 0.1 s times the scale to game time.
    void BeginFrame(double realSeconds);
    void EnterPhysicsStep() { frameSeconds = physicsStep; }
    void LeavePhysicsStep() { frameSeconds = gameFrameSeconds; }
    bool TakePhysicsStep();  // true while a whole step of game time is due

    void Restart() { *this = Clock(); }  // for tests

private:
    double gameSeconds = 0, frameSeconds = 0, gameFrameSeconds = 0;
    double realSeconds = 0, realFrameSeconds = 0;
    double scale = 1, physicsStep = 0.02, physicsDebt = 0;
};
