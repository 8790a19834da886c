import QtQuick
import Vantorel

UIPanel_TopBanner {
    width: 696
    height: 128
}
