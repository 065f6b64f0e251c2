// A ball that is drawn on its own, far out of sight: to find out how fast this machine draws.
#pragma once
#include <GLES3/gl3.h>

class TestBall {
public:
    TestBall();
    ~TestBall();
    TestBall(const TestBall&) = delete;

    void Prepare();                // once a frame, before its first drawing
    double Draw(int times) const;  // milliseconds that it took

private:
    GLuint program = 0, layout = 0, vertices = 0, indices = 0;
    GLsizei count = 0;
};
