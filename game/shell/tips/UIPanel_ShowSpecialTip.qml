import QtQuick
import Vantorel
import "."

// For currencies and boosters, which speak for themselves.
UIPanel_ShowTip { hasOrigins: false }
