import Vantorel

AUIView { anchors.fill: parent }
