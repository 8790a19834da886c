import QtQuick
import Vantorel
import "."

PackagePanel { kind: PackageCase.Hamper }
