// One line that the player writes: a name, a code, an address. Enter, or a tap elsewhere, puts the keyboard away. A
// password is dots, for the eye and for whoever reads the screen by `text`.
#pragma once
#include "engine/scene/Touch.h"
#include "ui/widgets/paint/UiPainted.h"

class UiField : public TouchItem {
    Q_OBJECT
    REF(QQuickItem, input)
    LOOK(QString, icon, SetIcon)
    LOOK(QString, hint, SetHint)                           // shown while it is empty
    LOOK(int, limit, SetLimit, 24)                         // of letters
    LOOK(bool, bare, SetBare)                              // it lies on paper that is there already
    Q_PROPERTY(Kind kind MEMBER m_kind NOTIFY lookChanged) // which keyboard a phone brings
    Q_PROPERTY(QString text READ Seen WRITE SetText NOTIFY textChanged)
public:
    enum Kind { Words, Address, Password, Lines }; // Lines: the template UiLines
    Q_ENUM(Kind)
    explicit UiField(QQuickItem* parent = nullptr);
    QString text() const; // without spaces around it, else in one line; a password as it is
    void SetText(const QString& text);
    std::function<void(const QString&)> onChange; // with every letter
    std::function<void(const QString&)> onDone;   // Enter

    void onCreated() override;
    bool eventFilter(QObject* window, QEvent* event) override;
    void Write(); // the keyboard comes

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
    QString Seen() const;
    Kind m_kind = Words;
    QString m_start; // before there is an input
    bool m_focused = false;
};
