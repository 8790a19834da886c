#include "ui/tutorial/UI_TutorManager.h"

bool UI_TutorManager::TeachOnce(const QString& name, std::function<void()> endCallBack)
{
    return RunTutorWithName(name, std::move(endCallBack));
}

bool UI_TutorManager::RunTutorWithName(const QString&, std::function<void()>)
{
    return false; // there are no lessons yet
}
