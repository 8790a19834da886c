import QtQuick
import Vantorel
import "."

// The tip of guests with habits of their own, whom nothing produces.
UIPanel_ShowTip {
    hasOrigins: false
    hasContents: true
}
