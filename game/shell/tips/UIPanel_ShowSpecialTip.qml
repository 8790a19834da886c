import QtQuick
import Vantorel
import "."

// The tip of currencies and boosters tells what they do, since the shop sells them before anybody has used one.
UIPanel_ShowTip { hasOrigins: false }
