// The SQLite file behind the settings store.
#pragma once
#include <sqlite3.h>

#include <chrono>
#include <condition_variable>
#include <memory>
#include <mutex>
#include <string>
#include <thread>

#include "engine/Event.h"
#include "engine/ProfileKeys.h"
#include "engine/Store.h"

// Each frame is one transaction, cheap because it doesn't wait for the disk. A thread of its own forces the
// finished frames there once a second: a killed game loses nothing, a power cut at most the last second.
class ProfileFile {
public:
    // None when the file can't serve; `code` is then SQLite's reason, or kNewerVersion.
    static std::unique_ptr<ProfileFile> Open(const std::string& path, int& code);
    static constexpr int kNewerVersion = -1;
    static inline Saving saving = Saving::Works;  // at the last write
    static inline Event<Saving> savingChanged;    // for the player's eyes
    ~ProfileFile();

    static std::vector<ProfileKey> KeysOf(const SettingsStore& store);

    void ReadAll(SettingsStore& store);
    bool Write(const std::vector<SettingsStore::Entries::value_type*>& changes);
    void ForceToDisk();
    // On a full disk: folds the log into the profile, which frees what the log took, so that the next write
    // may find room.
    void MakeRoom();
    // Fills an empty profile with what can still be read in a damaged one; false: nothing can.
    bool TakeOver(const std::string& damaged);
    bool HasVanished() const;  // somebody removed or replaced the file
    // Keeps other copies of the game out of the folder as long as this file is open.
    void HoldLock(int descriptor) { lock = descriptor; }
    std::string folder;

private:
    struct Closer {
        void operator()(sqlite3* file) const { sqlite3_close(file); }
        void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
    };
    using Connection = std::unique_ptr<sqlite3, Closer>;
    using Statement = std::unique_ptr<sqlite3_stmt, Closer>;

    ProfileFile() = default;
    int Prepare(const std::string& path);
    int Check();
    int WriteBatch(const std::vector<SettingsStore::Entries::value_type*>& changes);
    int ForceLog();
    int Checkpoint(int mode);
    static void Complain(int code);
    void ForceEverySecond();
    void Wake(bool forRoom);

    Connection frames, checkpoints;
    Statement begin, put, remove, commit, rollback;
    int lock = -1;
    bool failing = false;  // reported once, not on every frame
    std::chrono::steady_clock::time_point nextTry;

    std::mutex checkpointing;  // two at once: the second would fail
    std::mutex guard;          // of the flags
    std::condition_variable wake;
    bool fresh = false, needsRoom = false, ending = false;
    std::thread second;
};
