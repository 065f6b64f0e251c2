#include "porting/Task.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/Event.h"
#include "engine/Report.h"
#include "engine/Text.h"

namespace Kx {

namespace {
PerRun<unsigned> nextTaskId;
}  // namespace

std::shared_ptr<Task> Task::Create(Routine routine, Callback onCompleted, bool autoStart) {
    auto task = std::make_shared<Task>();
    nextTaskId = nextTaskId + 1;
    task->name = fmt::format("Task{}", unsigned(nextTaskId));
    task->routine = std::move(routine);
    task->OnComplete(std::move(onCompleted));
    if (autoStart) task->Start();
    return task;
}

Task& Task::Start() {
    if (IsRunning) return *this;
    IsRunning = true;
    TaskManager* manager = TaskManager::Instance();
    auto self = shared_from_this();
    if (std::find(manager->taskInfos.begin(), manager->taskInfos.end(), self) == manager->taskInfos.end())
        manager->taskInfos.push_back(self);
    running = manager->Run(Wrapper(self));
    if (onStarted) onStarted(*this);
    return *this;
}

// Ends the routine here, since nothing that it waits for will come. The one who stopped it is told a
// frame later.
void Task::Stop() {
    if (!IsRunning) return;
    IsStoped = true;
    IsRunning = false;
    routine = {};
    if (TaskManager* manager = TaskManager::Existing()) manager->Stop(running);
}

Task& Task::OnComplete(Callback callback) {
    if (callback) onCompleted.push_back(std::move(callback));
    return *this;
}

void Task::SetName(std::string_view newName) {
    if (!Trim(newName).empty()) name = newName;
}

Routine Task::Wrapper(std::shared_ptr<Task> task) {
    co_await NextFrame();
    co_await std::exchange(task->routine, {});
    task->IsRunning = false;
    if (task->IsStoped) co_return;  // started again after its end
    task->IsCompleted = true;
    for (const Callback& callback : std::vector(task->onCompleted)) callback(*task);
}

void TaskManager::OnFrame() {
    for (size_t i = taskInfos.size(); i-- > 0;) {
        if (taskInfos[i]->IsRunning) continue;
        std::shared_ptr<Task> task = std::move(taskInfos[i]);
        taskInfos.erase(taskInfos.begin() + long(i));
        if (task->IsStoped && task->onStoped) task->onStoped(*task);
    }
}

void TaskManager::Describe(Report& report) const {
    report("tasks", Report::ListOf(taskInfos, [](auto& task) { return Report::Of(task->Name()); }));
}

}  // namespace Kx
