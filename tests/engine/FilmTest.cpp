/*
 * Checks that a film keeps to the game's clock, stands still while hidden, and calls onEnded once
 * when it is through or can't be read, but not when stopped. The films are put together here as
 * animated WebP bytes, with one plain colour for each picture.
 */
#include "engine/drawing/Film.h"
#include "tests/support/Game.h"

namespace {

// Takes the first bytes of the value as they lie in memory, which gives the order WebP wants only
// on a little-endian machine.
QByteArray number(quint32 value, int bytes) { return { reinterpret_cast<const char*>(&value), bytes }; }
QByteArray chunk(const char* name, QByteArray data)
{
    data.prepend(number(data.size(), 4)).prepend(name);
    // An odd chunk gets a padding byte that its size field leaves out. The eight bytes of name and
    // size don't change whether the length is odd.
    return data.size() % 2 ? data + '\0' : data;
}

// An animated WebP of one-coloured pictures, each shown for a tenth of a second.
QByteArray filmOf(std::initializer_list<QColor> colours)
{
    const QByteArray size = number(63, 3) + number(127, 3); // less one
    QByteArray film = "WEBP" + chunk("VP8X", number(2, 4) + size) + chunk("ANIM", QByteArray(6, 0));
    for (const auto& colour : colours) {
        QImage image(64, 128, QImage::Format_RGB32);
        image.fill(colour);
        QBuffer file;
        image.save(&file, "webp", 100);
        // mid(12) cuts off the RIFF head of the single picture's file, as only its inner chunks
        // belong in a frame.
        film += chunk("ANMF", QByteArray(6, 0) + size + number(100, 3) + '\0' + file.data().mid(12));
    }
    return chunk("RIFF", film);
}

struct FilmTest : GameTest {
    Film* film = qobject_cast<Film*>(fromText("Film { width: 1080; height: 2160 }"));
    int ends = 0;
    FilmTest()
    {
        film->onEnded = [this] { ++ends; };
    }
    QColor shown() { return picture().pixelColor(270, 540); }
};

}

TEST_F(FilmTest, RunsOnTheGamesClock)
{
    // The pictures change at .1 and .2 s and the film ends at .3 s. The checks fall midway, at
    // .05, .15, .25 and .35 s; the five hidden seconds don't count.
    film->play(filmOf({ Qt::red, Qt::green, Qt::blue }));
    run(.05);
    EXPECT_EQ(shown(), Qt::red);
    run(.1);
    EXPECT_EQ(shown(), Qt::green);
    film->setVisible(false); // stands still
    run(5);
    film->setVisible(true);
    EXPECT_EQ(shown(), Qt::green);
    run(.1);
    EXPECT_EQ(shown(), Qt::blue);
    EXPECT_EQ(ends, 0);
    run(.1);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(shown(), Qt::blue);
    run(1);
    EXPECT_EQ(ends, 1);
}

TEST_F(FilmTest, EndsAlsoWhenItCantBeRead)
{
    const QByteArray whole = filmOf({ Qt::red, Qt::green, Qt::blue });
    int expected = 0;
    for (const QByteArray& broken :
        { QByteArray(), QByteArray("no film at all"), whole.left(40), whole.left(whole.size() / 2) }) {
        film->play(broken);
        run(1);
        EXPECT_EQ(ends, ++expected) << broken.size();
    }
}

TEST_F(FilmTest, CanBeStoppedAndBegunAgain)
{
    film->play(filmOf({ Qt::red, Qt::green }));
    run(.05);
    film->stop();
    run(1);
    EXPECT_EQ(ends, 0);
    film->onEnded = [this] { // the next one begins in the last one's end
        // Green ends first, then two blue films, each begun inside this handler. The third end
        // begins no more, so the count stays at 3.
        if (++ends < 3)
            film->play(filmOf({ Qt::blue }));
    };
    film->play(filmOf({ Qt::green }));
    run(1);
    EXPECT_EQ(ends, 3);
    EXPECT_EQ(shown(), Qt::blue);
}
