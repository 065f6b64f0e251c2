// Shader programs.
#pragma once
#include <GLES3/gl3.h>

// 0 when the driver refuses it; the reason is logged.
GLuint BuildProgram(const char* vertexShader, const char* fragmentShader);
