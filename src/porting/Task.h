// A routine for code that has no scene object of its own. It begins one frame after its start and can be
// stopped from outside.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/Routine.h"
#include "porting/SingletonComponent.h"

namespace Kx {

class Task : public std::enable_shared_from_this<Task> {
public:
    using Callback = std::function<void(Task&)>;

    static std::shared_ptr<Task> Start(Routine routine, Callback onCompleted = {}) {
        return Create(std::move(routine), std::move(onCompleted), true);
    }
    static std::shared_ptr<Task> Create(Routine routine, Callback onCompleted, bool autoStart);

    Task& Start();  // does nothing while it runs
    void Stop();
    Task& OnComplete(Callback callback);
    const std::string& Name() const { return name; }
    void SetName(std::string_view newName);

    bool IsRunning = false, IsCompleted = false, IsStoped = false;
    Callback onStarted, onStoped;

private:
    static Routine Wrapper(std::shared_ptr<Task> task);

    std::string name;
    Routine routine;
    std::vector<Callback> onCompleted;
    RunningRoutine running;
};

// All tasks run here.
class TaskManager final : public SingletonComponent<TaskManager> {
public:
    static constexpr const char* kName = "Kx.TaskManager";
    static std::shared_ptr<Task> StartTask(Routine co, Task::Callback onCompleted = {}) {
        return Task::Start(std::move(co), std::move(onCompleted));
    }
    static std::shared_ptr<Task> CreateTask(Routine co, bool autoStart) {
        return Task::Create(std::move(co), {}, autoStart);
    }
    static std::shared_ptr<Task> CreateTask(Routine co, Task::Callback onCompleted, bool autoStart) {
        return Task::Create(std::move(co), std::move(onCompleted), autoStart);
    }

    void Describe(Report& report) const override;
    void OnFrame() override;

    std::vector<std::shared_ptr<Task>> taskInfos;
};

}  // namespace Kx
