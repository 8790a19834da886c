import QtQuick
import Vantorel
import "."

GiftBeltPanel { gifts: "CycleGift" }
