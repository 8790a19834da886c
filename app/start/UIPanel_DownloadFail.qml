import QtQuick
import Vantorel
import "."

UIPanel_DownloadFail {
    mainGroup: frame
    maskGroup: mask
    tmp_Title: frame.ribbon
    tmp_Desc: text
    btn_Close: frame.close
    btn_Retry: retry
    anchors.fill: parent

    UiMask { id: mask; closes: false }
    UiPopupFrame {
        id: frame
        hero: "1f69a"
        UiText { id: text; width: parent.width; px: 42; alignment: Text.AlignHCenter }
        buttons: UiButton { id: retry; objectName: "retry"; width: 460; height: 140; radius: 50; px: 56 }
    }
}
