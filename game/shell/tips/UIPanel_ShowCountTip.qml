import QtQuick
import Vantorel
import "."

// The tip of producers and chests.
UIPanel_ShowTip { hasContents: true }
