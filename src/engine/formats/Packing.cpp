#include "engine/formats/Packing.h"

#include <fmt/format.h>
#include <openssl/evp.h>
#include <zlib.h>

#include <algorithm>

namespace {
constexpr int kGzip = 15 + 16;  // the largest window, with the header of a gzip file

Bytef* Bytes(std::string_view text) { return reinterpret_cast<Bytef*>(const_cast<char*>(text.data())); }
}  // namespace

std::string GzipCompress(std::string_view bytes) {
    z_stream stream{};
    deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, kGzip, 8, Z_DEFAULT_STRATEGY);
    std::string packed(deflateBound(&stream, bytes.size()), '\0');
    stream.next_in = Bytes(bytes);
    stream.avail_in = uInt(bytes.size());
    stream.next_out = Bytes(packed);
    stream.avail_out = uInt(packed.size());
    deflate(&stream, Z_FINISH);
    packed.resize(stream.total_out);
    deflateEnd(&stream);
    return packed;
}

std::optional<std::string> GzipDecompress(std::string_view bytes, size_t sizeLimit) {
    z_stream stream{};
    if (inflateInit2(&stream, kGzip) != Z_OK) return {};
    stream.next_in = Bytes(bytes);
    stream.avail_in = uInt(bytes.size());
    std::string unpacked;
    int code = Z_OK;
    while (code == Z_OK && unpacked.size() <= sizeLimit) {
        char block[16384];
        stream.next_out = reinterpret_cast<Bytef*>(block);
        stream.avail_out = sizeof block;
        code = inflate(&stream, Z_NO_FLUSH);
        unpacked.append(block, sizeof block - stream.avail_out);
    }
    inflateEnd(&stream);
    if (code != Z_STREAM_END || unpacked.size() > sizeLimit) return {};
    return unpacked;
}

std::string Base64Encode(std::string_view bytes) {
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // the library ends it with a zero
    text.resize(size_t(EVP_EncodeBlock(Bytes(text), Bytes(bytes), int(bytes.size()))));
    return text;
}

std::optional<std::string> Base64Decode(std::string_view text) {
    size_t padding = text.size() - std::min(text.find_last_not_of('=') + 1, text.size());
    if (text.size() % 4 != 0 || padding > 2) return {};
    std::string bytes(text.size() / 4 * 3, '\0');
    // The library also takes blanks, line ends and "=" further in, and then counts wrongly.
    constexpr std::string_view kLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    if (text.substr(0, text.size() - padding).find_first_not_of(kLetters) != text.npos) return {};
    if (EVP_DecodeBlock(Bytes(bytes), Bytes(text), int(text.size())) < 0) return {};
    bytes.resize(bytes.size() - padding);
    return bytes;
}

namespace {
std::string Digest(const char* kind, std::string_view bytes) {
    unsigned char digest[EVP_MAX_MD_SIZE];
    size_t size = 0;
    EVP_Q_digest(nullptr, kind, nullptr, bytes.data(), bytes.size(), digest, &size);
    std::string text;
    for (size_t i = 0; i < size; i++) fmt::format_to(std::back_inserter(text), "{:02x}", digest[i]);
    return text;
}
}  // namespace

std::string Md5(std::string_view bytes) { return Digest("MD5", bytes); }
std::string Sha256(std::string_view bytes) { return Digest("SHA256", bytes); }
