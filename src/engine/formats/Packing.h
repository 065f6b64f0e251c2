// How texts travel to a server or into a file: packed, as letters, with a digest.
#pragma once
#include <cstddef>
#include <optional>
#include <string>
#include <string_view>

std::string GzipCompress(std::string_view bytes);
// None when the bytes are no whole gzip stream, or unpack to more than `sizeLimit`: a few bytes could fill
// the memory of a phone.
std::optional<std::string> GzipDecompress(std::string_view bytes, size_t sizeLimit = 64 << 20);

// With padding, in one line.
std::string Base64Encode(std::string_view bytes);
std::optional<std::string> Base64Decode(std::string_view text);

std::string Md5(std::string_view bytes);     // 32 lower-case hex digits
std::string Sha256(std::string_view bytes);  // 64
