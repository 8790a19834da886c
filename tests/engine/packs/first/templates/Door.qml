import QtQuick
import Vantorel
Probe {}
