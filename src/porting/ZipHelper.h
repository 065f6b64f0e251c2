// Long texts in short: packed, and written in letters that every server takes.
#pragma once
#include "engine/formats/Json.h"
#include "engine/formats/Packing.h"

namespace Kx {

struct ZipHelper {
    static constexpr auto& Compress = GzipCompress;
    static constexpr auto& Decompress = GzipDecompress;

    // An empty text stays empty, and what can't be unpacked is one too.
    static std::string GZipCompressString(std::string_view text) {
        return text.empty() ? "" : Base64Encode(GzipCompress(text));
    }
    static std::string GZipDecompressString(std::string_view text) {
        std::optional<std::string> packed = Base64Decode(text);
        return packed ? GzipDecompress(*packed, kLargestText).value_or("") : "";
    }

    static std::string GetStringByDataset(std::string_view text) { return GZipCompressString(text); }
    static std::optional<Json> GetDatasetByString(std::string_view text) {
        return Json::Parse(GZipDecompressString(text));
    }

private:
    static constexpr size_t kLargestText = 4 << 20;  // bytes; a whole profile takes a hundredth of it
};

}  // namespace Kx
