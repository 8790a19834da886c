// The list of the chat. A new message leaves everything in its place for whoever reads further up, and whoever is at its end
// sees it come. What has just moved under a finger can't be hit by it.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/teams/chat/ItemMessage.h"
#include "ui/widgets/controls/TapShield.h"

class MessageManager : public TapShield {
    Q_OBJECT
    REF(RecyclingList, scroller) // of ItemMessage
    REF(UiText, text)            // never seen: it measures what players write
public:
    void onCreated() override;
    void InitData(const QList<ChatMessage>& messages);   // all anew, from the last one on
    void UpdateData(const QList<ChatMessage>& messages); // what has changed
    bool IsAtEnd() const { return IsAtEnd(height()); }
    const QList<ChatMessage>& data() const { return m_data; }

protected:
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void JumpToDataIndexLast(double seconds = 0);
    bool IsAtEnd(double height) const;
    double GetCellViewSize(int index);
    QMap<QString, double> InSight() const; // where the messages stand
    QList<ChatMessage> m_data;
    QHash<QString, double> m_heights; // of messages that are measured
    ItemMessage::CycleDic cycleDic;
};
