// One line that the player writes: a name, a code, an address. Enter, or a tap elsewhere, puts the keyboard away. A
// password is dots, for the eye and for whoever reads the screen by `text`.
#pragma once
#include "engine/scene/Touch.h"
#include "ui/widgets/paint/UiPainted.h"

class UiField : public TouchItem {
    Q_OBJECT
    REF(QQuickItem, input)
    LOOK(QString, icon, SetIcon)
    LOOK(QString, hint, SetHint)                           // shown while the field is empty
    LOOK(int, limit, SetLimit, 24)                         // the most letters
    LOOK(bool, bare, SetBare)                              // no box of its own: the field lies on paper
    Q_PROPERTY(Kind kind MEMBER m_kind NOTIFY lookChanged) // which keyboard a phone brings
    Q_PROPERTY(QString text READ Seen WRITE SetText NOTIFY textChanged)
public:
    enum Kind { Words, Address, Password, Lines }; // Lines: the template UiLines
    Q_ENUM(Kind)
    explicit UiField(QQuickItem* parent = nullptr);
    QString text() const; // without spaces around it, and in one line unless it is Lines; a password as it is
    void SetText(const QString& text);
    std::function<void(const QString&)> onChange; // called with every letter
    std::function<void(const QString&)> onDone;   // called for Enter

    void onCreated() override;
    bool eventFilter(QObject* window, QEvent* event) override;
    void Write(); // brings the keyboard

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
    QString m_start; // the text before there is an input
    bool m_focused = false;
};
