import QtQuick
import Vantorel
import "."

// The tip of items that are hard to come by.
UIPanel_ShowTip { isRare: true }
