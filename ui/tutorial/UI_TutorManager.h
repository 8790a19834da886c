// Runs the game's lessons, one at a time: a hand points at what to touch, and everything else rests. A screen that has
// something to teach says so and need not remember it:
//
//   UI_TutorManager::Instance().TeachOnce("MergeOpenBox");
//
// A lesson that is cut off, even by the end of the program, goes on where it was, the next time its screen asks for it.
#pragma once
#include "engine/run/Service.h"
#include "sdk/core/data/IntVector2.h"
#include "ui/tutorial/UI_TutorData.h"

class UI_TutorManager : public Service {
    Q_OBJECT
public:
    using CallBack = std::function<void()>;

    static UI_TutorManager& Instance();
    void onLate(double) override;

    bool IsTutoring() const { return m_step != nullptr; }
    bool IsTutoring(const QString& name) const { return IsTutoring() && name == m_name; }
    bool IsBinding() const { return m_step && m_step->isDark; }              // only what the step shows can be touched
    const UI_TutorAtomBaseData* CurrentStep() const { return m_step.get(); } // null: no lesson runs
    bool IsWaiting() const;                                                  // the lesson waits behind another panel

    // False: the player knows the lesson, another one runs, there is none of that name, or nothing that it shows is in
    // sight. The callback comes when the lesson has ended, however that was; then the next one may begin.
    bool TeachOnce(const QString& name, CallBack endCallBack = {});
    bool RunTutorWithName(const QString& name, CallBack endCallBack = {}); // even if the player knows the lesson
    static bool IsKnown(const QString& name);
    static void SetKnown(const QString& name); // as if the lesson had been taught

    void GoNextTutor();
    void EndCurrentTutor();
    void ForceEndTutor();                      // the lesson isn't known yet, and may come again
    void CloseTutor();                         // no more lessons: another saved game is on its way
    void OpenTutor() { isTutorClose = false; } // the other saved game didn't come

    // What a lesson lets the player do on the board; (0, 0): nothing. A drag without an end leads into the storage.
    Quelto::IntVector2 curMergeClickPos, curMergeDragStartPos, curMergeDragEndPos;

private:
    bool Begin(const QString& name, int at, CallBack endCallBack);
    void Change(TutorStep step);
    bool IsPassedBy() const;

    bool isTutorClose = false;
    QString m_name;
    int m_index = 0;
    bool m_isSaved = false; // the game saves how far the lesson has come
    TutorStep m_step;
    QPointer<UI_TutorLayer> m_layer;
    CallBack mTutorEndAction_;
    double m_missing = 0; // seconds for which the step's things haven't been in sight
    double m_seen = 0;    // seconds for which they have been in sight
};
