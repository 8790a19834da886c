// What the lessons draw: a hand that points, and the guide's speech. A dark step has a sheet, too, with lit windows for
// what the step is about, and only that can be touched. Hand and windows follow whatever moves below.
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

    // `isHere`: the step's panel stands in front. Null: the lesson is over.
    void Show(const UI_TutorAtomBaseData* step, bool isHere = true);
    void Follow(bool isHere, const QList<TutorLight>& lights);
    std::function<void()> onTap; // called for a tap on the dark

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
    double m_since = 0;         // seconds since the step began; below 0: the windows still show the last step's things
    double m_closed = 0;        // m_since when the windows last began to close in on their things
    QString m_speech, m_window; // of the step that is shown
};
