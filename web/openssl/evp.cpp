#include "openssl/evp.h"

#include <mbedtls/base64.h>
#include <mbedtls/md.h>
#include <unistd.h>

#include <algorithm>

#include "openssl/rand.h"

int EVP_EncodeBlock(unsigned char* text, const unsigned char* bytes, int count) {
    size_t written = 0;
    mbedtls_base64_encode(text, size_t(count + 2) / 3 * 4 + 1, &written, bytes, size_t(count));
    return int(written);
}

int EVP_DecodeBlock(unsigned char* bytes, const unsigned char* text, int count) {
    size_t room = size_t(count) / 4 * 3, written = 0;
    return mbedtls_base64_decode(bytes, room, &written, text, size_t(count)) == 0 ? int(room) : -1;
}

int EVP_Q_digest(void*, const char* kind, const char*, const void* bytes, size_t count, unsigned char* digest,
                 size_t* size) {
    const mbedtls_md_info_t* info = mbedtls_md_info_from_string(kind);
    if (!info || mbedtls_md(info, static_cast<const unsigned char*>(bytes), count, digest) != 0) return 0;
    *size = mbedtls_md_get_size(info);
    return 1;
}

const EVP_CIPHER* EVP_aes_128_cbc() { return mbedtls_cipher_info_from_type(MBEDTLS_CIPHER_AES_128_CBC); }
const EVP_CIPHER* EVP_aes_192_cbc() { return mbedtls_cipher_info_from_type(MBEDTLS_CIPHER_AES_192_CBC); }
const EVP_CIPHER* EVP_aes_256_cbc() { return mbedtls_cipher_info_from_type(MBEDTLS_CIPHER_AES_256_CBC); }

EVP_CIPHER_CTX* EVP_CIPHER_CTX_new() {
    auto* context = new EVP_CIPHER_CTX;
    mbedtls_cipher_init(context);
    return context;
}

void EVP_CIPHER_CTX_free(EVP_CIPHER_CTX* context) {
    mbedtls_cipher_free(context);
    delete context;
}

int EVP_CipherInit_ex(EVP_CIPHER_CTX* context, const EVP_CIPHER* cipher, void*, const unsigned char* key,
                      const unsigned char* firstBlock, int isEncrypting) {
    return mbedtls_cipher_setup(context, cipher) == 0 &&
           mbedtls_cipher_setkey(context, key, mbedtls_cipher_get_key_bitlen(context),
                                 isEncrypting ? MBEDTLS_ENCRYPT : MBEDTLS_DECRYPT) == 0 &&
           mbedtls_cipher_set_iv(context, firstBlock, 16) == 0 && mbedtls_cipher_reset(context) == 0;
}

int EVP_CipherUpdate(EVP_CIPHER_CTX* context, unsigned char* out, int* written, const unsigned char* bytes,
                     int count) {
    size_t size = 0;
    bool isGood = mbedtls_cipher_update(context, bytes, size_t(count), out, &size) == 0;
    *written = int(size);
    return isGood;
}

int EVP_CipherFinal_ex(EVP_CIPHER_CTX* context, unsigned char* out, int* written) {
    size_t size = 0;
    bool isGood = mbedtls_cipher_finish(context, out, &size) == 0;
    *written = int(size);
    return isGood;
}

int RAND_bytes(unsigned char* bytes, int count) {
    constexpr int kMost = 256;  // at once
    for (int done = 0; done < count; done += kMost)
        if (getentropy(bytes + done, size_t(std::min(kMost, count - done))) != 0) return 0;
    return 1;
}
