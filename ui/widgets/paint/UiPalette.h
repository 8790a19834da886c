// Every colour and the font of the game's screens. Templates write UiPalette.ink, `ramp: UiPalette.green`; no other
// place holds a colour value, but for what is painted as a place of its own, like the houses of the festivals.
#pragma once
#include <QColor>
#include <QObject>

// One colour as boiled sweets have it: light above, lip and edge below.
class UiRamp {
    Q_GADGET
    Q_PROPERTY(QColor light MEMBER light)
    Q_PROPERTY(QColor base MEMBER base)
    Q_PROPERTY(QColor lip MEMBER lip)
    Q_PROPERTY(QColor edge MEMBER edge)
public:
    QColor light, base, lip, edge;
    bool dark = true; // true: labels on it are white with an outline; false: ink without
    QString key() const { return light.name() + base.name() + lip.name() + edge.name(); }
    QColor pale(double white = .59) const; // towards white, for the faces of cards
    bool operator==(const UiRamp&) const = default;
};

class UiPalette : public QObject {
    Q_OBJECT
    Q_PROPERTY(QString family READ family NOTIFY familyChanged)
#define COLOUR(name, value)                      \
    Q_PROPERTY(QColor name MEMBER name CONSTANT) \
public:                                          \
    const QColor name { value };
    COLOUR(ink, 0x5A3216)
    COLOUR(ink2, 0x96683F)
    COLOUR(hint, 0xB99A74)
    COLOUR(milk, 0xFFF8E8)
    COLOUR(paper, 0xFDEBCB)
    COLOUR(cardTop, 0xFFFDF4)
    COLOUR(cardFoot, 0xFBE3B8)
    COLOUR(line, 0xDDAE72)
    COLOUR(wood, 0xB8733C)
    COLOUR(woodLight, 0xD99A58)
    COLOUR(bark, 0x7C4520)
    COLOUR(shadow, 0x46200A)
    COLOUR(night, 0x2A1030)
    COLOUR(tick, 0x46A825)
    COLOUR(groove, 0x8A5A30) // what bars run in: rim, top, foot
    COLOUR(grooveTop, 0xC99A63)
    COLOUR(grooveFoot, 0xF2D9B0)
    COLOUR(shelf, 0xE4B679) // what the tabs of a panel lie on, and its rim
    COLOUR(shelfRim, 0xC98F4F)
    COLOUR(sunTop, 0xFFF0A8) // the chosen tab
    COLOUR(sunFoot, 0xFFC23D)
    COLOUR(sunLow, 0xFFD27A)
    COLOUR(lamp, 0xFFE9B8) // small text on dark wood
    COLOUR(fieldShade, 0xE9CFA4)
    COLOUR(sky, 0xBFE9F5)       // behind portraits
    COLOUR(glade, 0x6CC7C4)     // behind panels, at the top
    COLOUR(gladeFoot, 0x3E8FA6) // behind panels, at the foot
    COLOUR(sand, 0xF6C88A)      // behind shelves
    COLOUR(sandFoot, 0xE3A264)
    COLOUR(board, 0xC08A50) // the wood between the cells
    COLOUR(cell, 0xFCEACB)
    COLOUR(cellFoot, 0xFFF2D9)
    COLOUR(cellRim, 0xE4BE88)
    COLOUR(oddCell, 0xF3D7A9) // every second cell
    COLOUR(oddCellFoot, 0xF7DFB7)
    COLOUR(oddCellRim, 0xD9AE74)
    COLOUR(wanted, 0xBDEB8A)
    COLOUR(wantedRim, 0x7CC63F)
    COLOUR(locked, 0xD9C2B4)
    COLOUR(boxed, 0xB98552)
    COLOUR(awning, 0xF26A5E)
    COLOUR(awningMilk, 0xFFF6E3)
    COLOUR(awningBook, 0x8A3F96) // over the library
    COLOUR(skyTop, 0x3FA9EE)     // the town by day: the air above it
    COLOUR(skyLow, 0x9ADCFB)
    COLOUR(horizon, 0xFFF0CC)
    COLOUR(farHill, 0xA9DDC0) // the town's hills, each from its crest to its foot
    COLOUR(farHillFoot, 0x7CC79B)
    COLOUR(hill, 0xB8E57A)
    COLOUR(hillFoot, 0x6FBF45)
    COLOUR(meadow, 0x9BDB55)
    COLOUR(meadowFoot, 0x4FA436)
    COLOUR(hedge, 0x3E8E2B)
    COLOUR(lane, 0xE9C98D)
    COLOUR(laneFoot, 0xFBE7BC)
    COLOUR(stone, 0xE6C58A)
    COLOUR(stoneTop, 0xF6DDAA)
    COLOUR(desk, 0x3D9384) // the settings' desk pad, and its seam
    COLOUR(deskSeam, 0x8FBEAC)
    COLOUR(storm, 0x4A5680)   // what lies over the town in a storm
    COLOUR(gallery, 0x2E8C8E) // the wall where the town's pictures hang
    COLOUR(galleryFoot, 0x1B5F70)
    COLOUR(sea, 0x7FD6E8) // off the harbour
    COLOUR(seaFoot, 0x2277B4)
    COLOUR(teaRoom, 0x3F8F95) // the wall at Mr William's hotel
    COLOUR(teaRoomFoot, 0x8FD3C4)
    COLOUR(slate, 0x2F6B57) // Miss Lena's blackboard, and the chalk on it
    COLOUR(slateShade, 0x1E4A3C)
    COLOUR(chalk, 0xF4FFF8)
    COLOUR(linen, 0xEDE4EC) // the cloth over paintings that are still to come
    COLOUR(linenFold, 0xC6B6C8)
    COLOUR(linenRim, 0x8D7C8E)
    COLOUR(clubRoof, 0xF7705F) // a team's house
    COLOUR(clubWall, 0x46BDB4)
    COLOUR(clubShade, 0x5B5470) // around the dark parts of a team's house
#undef COLOUR
#define RAMP(name, ...)                          \
    Q_PROPERTY(UiRamp name MEMBER name CONSTANT) \
public:                                          \
    const UiRamp name { __VA_ARGS__ };
    RAMP(green, 0xA6E855, 0x57B92E, 0x3B8D1F, 0x2A6B16)        // yes, serve, collect, real money
    RAMP(honey, 0xFFE066, 0xFFAE22, 0xD97C0C, 0xA95A05)        // the screen's main call, level, pass
    RAMP(blue, 0x7FDBFF, 0x2F9DF0, 0x1D71BF, 0x155594)         // information, watch an ad
    RAMP(coral, 0xFF9C83, 0xF0524A, 0xBE3237, 0x93222B)        // close, leave, red dot, sale
    RAMP(teal, 0x7FEBD3, 0x25B7A5, 0x158578, 0x0F665C)         // price in coins, sell
    RAMP(berry, 0xD6A2FF, 0x9858EA, 0x6B35B5, 0x4F2490)        // price in gems, premium
    RAMP(rose, 0xFFD3E2, 0xF08DB1, 0xC9567F, 0x8E2F58)         // the tailor's
    RAMP(steel, 0x8FD3E8, 0x3E94B5, 0x256E90, 0x0F4A63)        // Alex's machines
    RAMP(cream, 0xFFFDF6, 0xFBE3B8, 0xDDAE72, 0xB8733C, false) // back, cancel, places
    RAMP(grey, 0xE9E2D8, 0xC3B8AA, 0x978B7D, 0x786D61, false)  // disabled
#undef RAMP

public:
    UiPalette();
    QString family() const;

signals:
    void familyChanged();
};
UiPalette& palette();
