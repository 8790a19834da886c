// What the lessons draw: a hand that points, and the guide's speech. A dark step has a sheet, too, with lit windows for what it
// is about, and only that can be touched. Whatever moves below, they move with it.
#pragma once
#include "engine/drawing/Dimmer.h"
#include "ui/tutorial/UI_TutorData.h"
#include "ui/tutorial/UI_TutorDialog.h"

class UI_TutorLayer : public Node {
    Q_OBJECT
    REF(QQuickItem, night) // the sheet, and the rings around its windows
    REF(Dimmer, maskLayer)
    REF(QQuickItem, rings)
    REF(QQuickItem, hand)
    REF(UI_TutorDialog, dialog)
    Q_PROPERTY(int ringCount MEMBER m_ringCount NOTIFY ringCountChanged)
public:
    using Node::Node;
    void onCreated() override;

    void Show(const UI_TutorAtomBaseData* step); // null: the lesson is over
    void Follow(bool isHere, const QList<TutorLight>& lights);
    std::function<void()> onTap; // on the dark

signals:
    void ringCountChanged();

private:
    void SetDark(bool dark, double seconds);
    void MakeRoom();
    void ComeBack();
    void Glow();
    void ShowWindows(const QList<TutorLight>& open);
    void MoveHand(const QList<TutorLight>& lights);
    void PlaceDialog(const QList<TutorLight>& lights);

    bool m_isHere = false;
    int m_ringCount = 0;
    QList<TutorLight> m_lit;
    bool m_isDark = false;
    double m_since = 0;         // the step has been shown; below 0 its windows still show what the last one did
    double m_closed = 0;        // then the windows began to close in on their things
    QString m_speech, m_window; // of the step
};
