#include "core/data/TaskTable.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"

QVJson findTask(int id) {
    const QVJson tasks = ConfigManager::getInstance().getConfig(Res::DATA_TASK_JSON).getSubDictionary("1");
    for (int i = tasks.getItemCount() - 1; i >= 0; --i)
        if (const QVJson task = tasks.getSubArrayItem(i); task.getItemIntValue("id") == id) return task;
    return {};
}
