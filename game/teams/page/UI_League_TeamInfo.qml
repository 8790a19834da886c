import QtQuick
import Vantorel

LeagueTeamInfo {
    anchors.fill: parent
}
