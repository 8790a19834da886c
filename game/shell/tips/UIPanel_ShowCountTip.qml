import QtQuick
import Vantorel
import "."

// For producers and chests.
UIPanel_ShowTip { hasContents: true }
