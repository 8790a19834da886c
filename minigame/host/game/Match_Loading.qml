import QtQuick
import Vantorel
import "."

Match_Loading {
    id: root
    ground: ground

    PicnicGround { id: ground }
}
