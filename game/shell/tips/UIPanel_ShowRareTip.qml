import QtQuick
import Vantorel
import "."

// For what is hard to come by.
UIPanel_ShowTip { isRare: true }
