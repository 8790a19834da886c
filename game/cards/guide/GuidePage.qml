import QtQuick

// Three steps, one below the other.
Column {
    width: 952
    spacing: 14
}
