#include "sdk/SdkMessage.h"

namespace Qz {

std::vector<std::string> SplitAnswer(std::string_view payload, int fields) {
    std::vector<std::string> pieces;
    while (int(pieces.size()) < fields - 1) {
        size_t end = payload.find('#');
        if (end == payload.npos) break;
        pieces.emplace_back(payload.substr(0, end));
        payload.remove_prefix(end + 1);
    }
    pieces.emplace_back(payload);
    return pieces;
}

}  // namespace Qz
