#include "engine/drawing/TestBall.h"

#include <chrono>
#include <cstddef>

#include "engine/drawing/Mesh.h"
#include "engine/drawing/Program.h"

namespace {
constexpr const char* kVertex = R"(#version 300 es
layout(location=0) in vec3 corner;
uniform vec3 place;
void main() { gl_Position = vec4(corner + place, 1.0); }
)";
constexpr const char* kFragment = R"(#version 300 es
precision mediump float;
out vec4 picture;
void main() { picture = vec4(1.0); }
)";

template <class Item>
GLuint Upload(GLenum kind, const std::vector<Item>& items) {
    GLuint buffer = 0;
    glGenBuffers(1, &buffer);
    glBindBuffer(kind, buffer);
    glBufferData(kind, GLsizeiptr(items.size() * sizeof(Item)), items.data(), GL_STATIC_DRAW);
    return buffer;
}
}  // namespace

TestBall::TestBall() : program(BuildProgram(kVertex, kFragment)) {
    const Mesh ball = Mesh::RoundedBox(3);
    glGenVertexArrays(1, &layout);
    glBindVertexArray(layout);
    vertices = Upload(GL_ARRAY_BUFFER, ball.vertices);
    indices = Upload(GL_ELEMENT_ARRAY_BUFFER, ball.indices);
    glEnableVertexAttribArray(0);
    glVertexAttribPointer(0, 3, GL_SHORT, GL_TRUE, sizeof(Mesh::Vertex),
                          reinterpret_cast<const void*>(offsetof(Mesh::Vertex, corner)));
    count = GLsizei(ball.indices.size());
    glBindVertexArray(0);
}

TestBall::~TestBall() {
    glDeleteVertexArrays(1, &layout);
    glDeleteBuffers(1, &vertices);
    glDeleteBuffers(1, &indices);
    glDeleteProgram(program);
}

void TestBall::Prepare() {
    glUseProgram(program);
    glUniform3f(glGetUniformLocation(program, "place"), 0, 0, -10000);
    glBindVertexArray(layout);
}

double TestBall::Draw(int times) const {
    using Moments = std::chrono::steady_clock;
    const auto before = Moments::now();
    for (int i = 0; i < times; i++) glDrawElements(GL_TRIANGLES, count, GL_UNSIGNED_SHORT, nullptr);
    return std::chrono::duration<double, std::milli>(Moments::now() - before).count();
}
