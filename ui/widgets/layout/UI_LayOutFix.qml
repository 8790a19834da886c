import QtQuick
import Vantorel

// A column that is always as high as what it shows. No screen uses it yet.
Column {
    property double f_Top
    property bool addAdapter // the column begins at the screen's top, where the notch is
    topPadding: f_Top + (addAdapter ? ScreenInsets.notch : 0)
}
