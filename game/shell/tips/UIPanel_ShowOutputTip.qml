import QtQuick
import Vantorel
import "."

// The tip of items that no other item produces, and that make goods in a way of their own, like the Moon Clock.
UIPanel_ShowTip {
    hasOrigins: false
    hasContents: true
}
