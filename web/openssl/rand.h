#pragma once

int RAND_bytes(unsigned char* bytes, int count);
