// One line that the player writes: a name, a code, a search. Enter, or a tap elsewhere, puts the keyboard away.
#pragma once
#include "engine/Touch.h"

class UiField : public TouchItem {
    Q_OBJECT
    REF(QQuickItem, input)
    Q_PROPERTY(QString icon MEMBER m_icon NOTIFY lookChanged)
    Q_PROPERTY(QString hint MEMBER m_hint NOTIFY lookChanged) // shown while it is empty
    Q_PROPERTY(int limit MEMBER m_limit NOTIFY lookChanged)   // of letters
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
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private slots:
    void Edited();
    void Done();
    void Focus(bool here);

private:
    QString m_icon, m_hint, m_start;
    int m_limit = 24;
    bool m_focused = false;
};
