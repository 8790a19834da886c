/*
 * Plays an animated image from memory: play() loads the bytes, onTick() counts the time down and
 * reads each picture that is due, and updatePaintNode() shows the last one read.
 */
#include "engine/drawing/Film.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Guard.h"

REGISTER(Film)

Film::Film(QQuickItem* parent) : Node(parent) { setFlag(ItemHasContents); }

void Film::play(const QByteArray& webp)
{
    m_file.close();
    m_file.setData(webp);
    m_file.open(QIODevice::ReadOnly);
    m_reader.setDevice(&m_file);
    m_left = 0;
    m_playing = true;
}

void Film::stop() { m_playing = false; }

void Film::onTick(double dt)
{
    if (!m_playing)
        return;
    loop().stir();
    // Overshoot carries over: a tick of 50 ms with pictures of 20 ms reads three and leaves 10 ms.
    for (m_left -= dt; m_left <= 0;) {
        const QImage picture = m_reader.read();
        if (picture.isNull()) {
            // Stopped before the callback, which may call play() again.
            stop();
            if (const auto ended = onEnded) // a copy: it may put the next film's in its place
                guard("onEnded", ended);
            return;
        }
        m_picture = picture;
        m_left += std::max(10, m_reader.nextImageDelay()) / 1000.;
        update();
    }
}

QSGNode* Film::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return imageNode(old, this, boundingRect(), {}, [this] { return m_picture; });
}
