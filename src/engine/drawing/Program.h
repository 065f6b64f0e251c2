// Shader programs.
#pragma once
#include <GLES3/gl3.h>

#include <utility>
#include <vector>

#include "engine/Math.h"

// 0 when the driver refuses it; the reason is logged.
GLuint BuildProgram(const char* vertexShader, const char* fragmentShader);

// A program with its values by name. Drivers search names slowly, so each is looked up only once.
class Program {
public:
    Program(const char* vertexShader, const char* fragmentShader);
    ~Program();
    Program(const Program&) = delete;
    Program& operator=(const Program&) = delete;

    bool IsReady() const { return program != 0; }
    void Use() const { glUseProgram(program); }
    // Names are literals. The program has to be in use.
    void Set(const char* name, const Matrix4& value);
    void Set(const char* name, Vector4 value);
    void Set(const char* name, Vector3 value);
    void Set(const char* name, Vector2 value);
    void Set(const char* name, float value);
    void Set(const char* name, int value);

private:
    GLint PlaceOf(const char* name);

    GLuint program;
    std::vector<std::pair<const char*, GLint>> places;
};
