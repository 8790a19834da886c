// The chat's list of messages. When a new one comes, a player who reads further up keeps their place, and one near
// the end sees it come. For a moment, a row that has moved under the finger takes no tap.
#pragma once
#include "engine/run/Steps.h"
#include "engine/scene/RecyclingList.h"
#include "game/teams/chat/ItemMessage.h"
#include "ui/widgets/controls/TapShield.h"

class MessageManager : public TapShield {
    Q_OBJECT
    REF(RecyclingList, scroller) // the cells are ItemMessages
    REF(UiText, text)            // never seen: it measures what players write
public:
    void onCreated() override;
    void InitData(const QList<ChatMessage>& messages);   // begins anew, at the last message
    void UpdateData(const QList<ChatMessage>& messages); // changes only the rows that differ
    bool IsAtEnd() const { return IsAtEnd(height()); }
    const QList<ChatMessage>& data() const { return m_data; }

protected:
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    Steps Arrive(); // shows the messages once all their pictures are drawn, which takes some frames
    void JumpToDataIndexLast(double seconds = 0);
    bool IsAtEnd(double height) const;
    double GetCellViewSize(int index);
    QMap<QString, double> InSight() const; // where the visible messages stand, by id
    QList<ChatMessage> m_data;
    QHash<QString, double> m_heights; // by id, once a message is measured
    ItemMessage::CycleDic cycleDic;
};
