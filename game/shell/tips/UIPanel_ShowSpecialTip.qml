import QtQuick
import Vantorel
import "."

// For currencies and boosters: what they do, since the shop sells them before anybody has used one.
UIPanel_ShowTip { hasOrigins: false }
