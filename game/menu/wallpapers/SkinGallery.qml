import QtQuick
import Vantorel

SkinGallery {}
