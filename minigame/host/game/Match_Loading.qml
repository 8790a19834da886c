import QtQuick
import Vantorel
import "."

Match_Loading {
    ground: ground

    PicnicGround { id: ground }
}
