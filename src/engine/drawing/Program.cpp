#include "engine/drawing/Program.h"

#include <algorithm>

#include "engine/Log.h"

namespace {

GLuint Compile(GLenum kind, const char* source) {
    GLuint shader = glCreateShader(kind);
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    GLint compiled = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
    if (compiled) return shader;

    char reason[1024] = "";
    glGetShaderInfoLog(shader, sizeof reason, nullptr, reason);
    Log::Error("A shader doesn't compile: {}", reason);
    glDeleteShader(shader);
    return 0;
}

}  // namespace

GLuint BuildProgram(const char* vertexShader, const char* fragmentShader) {
    GLuint vertex = Compile(GL_VERTEX_SHADER, vertexShader);
    GLuint fragment = Compile(GL_FRAGMENT_SHADER, fragmentShader);
    GLuint program = glCreateProgram();
    if (vertex) glAttachShader(program, vertex);
    if (fragment) glAttachShader(program, fragment);
    glLinkProgram(program);
    glDeleteShader(vertex);
    glDeleteShader(fragment);

    GLint linked = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &linked);
    if (linked) return program;

    char reason[1024] = "";
    glGetProgramInfoLog(program, sizeof reason, nullptr, reason);
    Log::Error("A shader program doesn't link: {}", reason);
    glDeleteProgram(program);
    return 0;
}

Program::Program(const char* vertexShader, const char* fragmentShader)
    : program(BuildProgram(vertexShader, fragmentShader)) {}

Program::~Program() { glDeleteProgram(program); }

GLint Program::PlaceOf(const char* name) {
    auto known = std::ranges::find(places, name, &std::pair<const char*, GLint>::first);
    if (known != places.end()) return known->second;
    return places.emplace_back(name, glGetUniformLocation(program, name)).second;
}

void Program::Set(const char* name, const Matrix4& value) {
    glUniformMatrix4fv(PlaceOf(name), 1, GL_FALSE, &value[0][0]);
}
void Program::Set(const char* name, Vector4 value) { glUniform4fv(PlaceOf(name), 1, &value.x); }
void Program::Set(const char* name, Vector3 value) { glUniform3fv(PlaceOf(name), 1, &value.x); }
void Program::Set(const char* name, Vector2 value) { glUniform2fv(PlaceOf(name), 1, &value.x); }
void Program::Set(const char* name, float value) { glUniform1f(PlaceOf(name), value); }
void Program::Set(const char* name, int value) { glUniform1i(PlaceOf(name), value); }
