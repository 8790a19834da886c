// One line that the player writes: a name, a code, a search. Enter, or a tap elsewhere, puts the keyboard away.
#pragma once
#include "engine/Touch.h"
#include "ui/widgets/paint/UiPainted.h"

class UiField : public TouchItem {
    Q_OBJECT
    REF(QQuickItem, input)
    LOOK(QString, icon, SetIcon)
    LOOK(QString, hint, SetHint)   // shown while it is empty
    LOOK(int, limit, SetLimit, 24) // of letters
    Q_PROPERTY(QString text READ text WRITE SetText NOTIFY textChanged)
public:
    explicit UiField(QQuickItem* parent = nullptr);
    QString text() const; // in one line, without spaces around it
    void SetText(const QString& text);
    std::function<void(const QString&)> onChange; // with every letter
    std::function<void(const QString&)> onDone;   // Enter

    void onCreated() override;
    bool eventFilter(QObject* window, QEvent* event) override;

signals:
    void lookChanged();
    void textChanged();

protected:
    bool takesClick() override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private slots:
    void Edited();
    void Done();
    void Focus(bool here);

private:
    void KeepWhole();
    void ShowStart();
    QString m_start; // before there is an input
    bool m_focused = false;
};
