#include "sdk/TimerTask.h"

#include <memory>
#include <vector>

#include "engine/Event.h"

namespace Qz::Extend {

namespace {
struct Task {
    int golableTime;  // beats until it is due
    TimerTask::EndFunc endFunc;
    std::string target;
    int rTimes;  // calls that are left
    int cTime = 0;
    bool isRemoved = false;
};
// Shared, so that a task may be removed by the callback of another one, or by its own.
PerRun<std::vector<std::shared_ptr<Task>>> taskList;
}  // namespace

void TimerTask::AddTask(int golableTime, EndFunc endFunc, std::string target, int rTimes) {
    taskList->push_back(
        std::make_shared<Task>(Task{golableTime, std::move(endFunc), std::move(target), rTimes}));
}

void TimerTask::RemoveTaskByTarget(std::string_view target) {
    for (size_t i = taskList->size(); i-- > 0;) {
        if ((*taskList)[i]->target != target) continue;
        (*taskList)[i]->isRemoved = true;
        taskList->erase(taskList->begin() + long(i));
        return;
    }
}

// The newest first. A task that has made all its calls waits one more round and goes silently.
void TimerTask::HeartBeat() {
    auto beating = *taskList;
    for (size_t i = beating.size(); i-- > 0;) {
        Task& task = *beating[i];
        if (task.isRemoved || ++task.cTime < task.golableTime) continue;
        task.cTime = 0;
        bool isLast = task.rTimes != kForever && task.rTimes <= 0;
        if (isLast) {
            std::erase(*taskList, beating[i]);
            continue;
        }
        if (task.rTimes != kForever) task.rTimes--;
        if (task.endFunc) task.endFunc(task.rTimes);
    }
}

int TimerTask::Count() { return int(taskList->size()); }

}  // namespace Qz::Extend
