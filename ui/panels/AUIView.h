// A view of UIService, which no feature uses: the root of the view's template.
#pragma once
#include "engine/scene/Node.h"

namespace Quelto::UI2 {

enum class UIPriority { Enqueue, Foreground }; // Enqueue waits while its layer shows anything, Foreground doesn't
enum class UIVisibleType {
    Exclude, // hides the open views below it
    Attach,  // hides none, but can be hidden
    Stand,   // hides none, and can't be hidden
};

struct UIDataBase {  // a request to open a view
    QString AssetId; // the name of the view's template
    UIPriority Prio = UIPriority::Foreground;
    UIVisibleType VisibleType = UIVisibleType::Exclude;
    QString UniqueId = "default";
    bool obeyAllocation = true; // the request waits while its layer is paused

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
    bool isSeen = false; // false: covered by another view, or closed

    virtual void Load() {} // called once, when the view is made
    virtual void Show() {}
    virtual void Hide() {}
    virtual void Unload() {} // called before the view is destroyed
};

}
