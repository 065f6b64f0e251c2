// The few functions of this library that the game calls, on a much smaller one: a player fetches the whole
// program.
#pragma once
#include <mbedtls/cipher.h>

#include <cstddef>

constexpr int EVP_MAX_MD_SIZE = 64;

int EVP_EncodeBlock(unsigned char* text, const unsigned char* bytes, int count);
int EVP_DecodeBlock(unsigned char* bytes, const unsigned char* text, int count);
int EVP_Q_digest(void*, const char* kind, const char*, const void* bytes, size_t count, unsigned char* digest,
                 size_t* size);

using EVP_CIPHER = mbedtls_cipher_info_t;
using EVP_CIPHER_CTX = mbedtls_cipher_context_t;
const EVP_CIPHER* EVP_aes_128_cbc();
const EVP_CIPHER* EVP_aes_192_cbc();
const EVP_CIPHER* EVP_aes_256_cbc();
EVP_CIPHER_CTX* EVP_CIPHER_CTX_new();
void EVP_CIPHER_CTX_free(EVP_CIPHER_CTX* context);
int EVP_CipherInit_ex(EVP_CIPHER_CTX* context, const EVP_CIPHER* cipher, void*, const unsigned char* key,
                      const unsigned char* firstBlock, int isEncrypting);
int EVP_CipherUpdate(EVP_CIPHER_CTX* context, unsigned char* out, int* written, const unsigned char* bytes,
                     int count);
int EVP_CipherFinal_ex(EVP_CIPHER_CTX* context, unsigned char* out, int* written);
