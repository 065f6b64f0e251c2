#include "app/Session.h"

int main(int count, char** words) {
    int exitCode = 0;
    auto options = Options::Parse(count, words, exitCode);
    if (!options) return exitCode;
    return Session(std::move(*options)).Run();
}
