// A view of UIService, which no feature uses: the root of the view's template.
#pragma once
#include "engine/scene/Node.h"

namespace Quelto::UI2 {

enum class UIPriority { Enqueue, Foreground }; // waits while its layer shows anything, or opens at once
enum class UIVisibleType {
    Exclude, // hides the open views below it
    Attach,  // hides none, but can be hidden
    Stand,   // neither
};

struct UIDataBase {  // a request to open one
    QString AssetId; // of its template
    UIPriority Prio = UIPriority::Foreground;
    UIVisibleType VisibleType = UIVisibleType::Exclude;
    QString UniqueId = "default";
    bool obeyAllocation = true; // it waits while its layer is paused

    QString ScreenId() const { return AssetId + "_" + UniqueId; }
    bool operator==(const UIDataBase& other) const { return ScreenId() == other.ScreenId(); }
};

class AUIView : public Node {
    Q_OBJECT
    Q_PROPERTY(bool caching MEMBER caching)
public:
    using Node::Node;
    bool caching = false; // once closed, it is kept for the next request
    UIDataBase data;
    bool isSeen = false; // or covered by another, or closed

    virtual void Load() {} // once, when it is made
    virtual void Show() {}
    virtual void Hide() {}
    virtual void Unload() {} // before it is destroyed
};

}
