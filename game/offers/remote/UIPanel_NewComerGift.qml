import QtQuick
import Vantorel
import "."

// Rosalie's lunch box, for a player who has run out of energy.
PackagePanel {
    kind: PackageCase.LunchBox
    hasTag: false
}
