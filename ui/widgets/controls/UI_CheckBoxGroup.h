// Boxes of which one is ticked at a time. Only boxes that can be seen belong to the group.
#pragma once
#include <QObject>
#include <QPointer>

class UI_CheckBox;

class UI_CheckBoxGroup : public QObject {
    Q_OBJECT
    Q_PROPERTY(bool allowSwitchOff MEMBER m_AllowSwitchOff)
public:
    using QObject::QObject;
    void RegisterToggle(UI_CheckBox* box);
    void UnregisterToggle(UI_CheckBox* box);
    void NotifyToggleOn(UI_CheckBox* box); // unticks the others; they tell that before `box` tells that it is ticked
    void SetAllTogglesOff();
    QList<UI_CheckBox*> ActiveToggles() const; // the ticked ones

private:
    bool m_AllowSwitchOff = false; // any number may be ticked
    QList<QPointer<UI_CheckBox>> m_CheckBoxes;
};
