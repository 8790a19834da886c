// Boxes of which one is ticked at a time. Those that can be seen belong to it.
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
    void NotifyToggleOn(UI_CheckBox* box); // the others go off, and tell it, before this one tells that it is on
    void SetAllTogglesOff();
    QList<UI_CheckBox*> ActiveToggles() const; // the ticked ones

private:
    bool m_AllowSwitchOff = false; // any number may be ticked
    QList<QPointer<UI_CheckBox>> m_CheckBoxes;
};
