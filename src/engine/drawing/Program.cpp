#include "engine/drawing/Program.h"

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
